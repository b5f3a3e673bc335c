namespace Qelmarch.Engine;

/// <summary>An item of a heap. The greatest comes out first.</summary>
public interface IHeapItem<in T> : IComparable<T>
{
    /// <summary>Set by the heap.</summary>
    int HeapIndex { get; set; }
}

/// <summary>A priority queue that gives its greatest item first. Items that have become greater can be moved up.</summary>
public sealed class Heap<T>(int maxHeapSize) where T : IHeapItem<T>
{
    readonly T[] items = new T[maxHeapSize];

    public int Count { get; private set; }

    public void Add(T item)
    {
        items[Count] = item;
        item.HeapIndex = Count++;
        UpdateItem(item);
    }

    public T RemoveFirst()
    {
        if (Count == 0) throw new InvalidOperationException("The heap is empty.");
        T first = items[0], last = items[--Count];
        items[Count] = default!;
        if (Count > 0) Sink(last);
        return first;
    }

    public bool Contains(T item) => item.HeapIndex < Count && EqualityComparer<T>.Default.Equals(items[item.HeapIndex], item);

    /// <summary>Moves an item up that has become greater.</summary>
    public void UpdateItem(T item)
    {
        int at = item.HeapIndex;
        while (at > 0)
        {
            int above = (at - 1) / 2;
            if (item.CompareTo(items[above]) <= 0) break;
            Put(items[above], at);
            at = above;
        }
        Put(item, at);
    }

    public void Clear()
    {
        Array.Clear(items, 0, Count);
        Count = 0;
    }

    void Sink(T item)
    {
        int at = 0;
        while (2 * at + 1 < Count)
        {
            int below = 2 * at + 1;
            if (below + 1 < Count && items[below].CompareTo(items[below + 1]) < 0) below++;
            if (item.CompareTo(items[below]) >= 0) break;
            Put(items[below], at);
            at = below;
        }
        Put(item, at);
    }

    void Put(T item, int at)
    {
        items[at] = item;
        item.HeapIndex = at;
    }
}
