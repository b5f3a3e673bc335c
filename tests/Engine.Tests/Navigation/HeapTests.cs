/*
 * Checks that Heap returns items in descending order of CompareTo, even after some keys grew while
 * inside it.
 */
namespace Qelmarch.Engine.Tests;

public class HeapTests
{
    sealed class Item(int key) : IHeapItem<Item>
    {
        public int Key = key;
        public int HeapIndex { get; set; }
        public int CompareTo(Item? other) => Key.CompareTo(other!.Key);
    }

    [Fact]
    public void Heap_returns_the_greatest_first_also_after_an_item_grew()
    {
        Chance.Seed(3);
        List<Item> items = [.. Enumerable.Range(0, 100).Select(_ => new Item(Chance.Whole(0, 1000)))];
        var heap = new Heap<Item>(items.Count);
        foreach (Item item in items) heap.Add(item);
        for (int i = 0; i < 100; i += 7)
        {
            // The key changes first and UpdateItem follows at once, so only one item is out of
            // place at a time.
            items[i].Key += 500;
            heap.UpdateItem(items[i]);
        }
        Assert.True(heap.Contains(items[5]));
        // A new item has HeapIndex 0, which is a valid place, so Contains must compare the item
        // itself and not just the index.
        Assert.False(heap.Contains(new Item(1)));
        List<int> keys = [];
        while (heap.Count > 0) keys.Add(heap.RemoveFirst().Key);
        Assert.Equal(items.Select(item => item.Key).OrderDescending(), keys);
    }
}
