// Web fonts are packed: unpacking them takes half a second, which the build can spend once instead of every start of the game.
import { readFileSync, writeFileSync } from "node:fs";
import { inflateSync } from "node:zlib";

const [source, target] = process.argv.slice(2);
const woff = readFileSync(source);
if (woff.toString("latin1", 0, 4) !== "wOFF") throw new Error(`${source} is no web font`);

const count = woff.readUInt16BE(12), power = Math.floor(Math.log2(count));
const head = Buffer.alloc(12 + count * 16), parts = [head];
woff.copy(head, 0, 4, 8);   // what kind of outlines it holds
[count, 16 << power, power, (count - (1 << power)) * 16].forEach((number, i) => head.writeUInt16BE(number, 4 + i * 2));

let end = head.length;
for (let i = 0; i < count; i++) {
    const entry = 44 + i * 20, start = woff.readUInt32BE(entry + 4), packed = woff.readUInt32BE(entry + 8), size = woff.readUInt32BE(entry + 12);
    const bytes = woff.subarray(start, start + packed), record = 12 + i * 16;
    woff.copy(head, record, entry, entry + 4);
    woff.copy(head, record + 4, entry + 16, entry + 20);
    head.writeUInt32BE(end, record + 8);
    head.writeUInt32BE(size, record + 12);
    parts.push(packed < size ? inflateSync(bytes) : bytes, Buffer.alloc(-size & 3));
    end += size + (-size & 3);
}
writeFileSync(target, Buffer.concat(parts));
