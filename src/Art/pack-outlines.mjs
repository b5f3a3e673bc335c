// Four thousand outlines take long to read as one text, and a game shows some hundred: a list says where each of them stands.
import { readFileSync, writeFileSync } from "node:fs";

const [source, target] = process.argv.slice(2);
const list = [], outlines = [];
let from = 0;
for (const [name, { body }] of Object.entries(JSON.parse(readFileSync(source, "utf8")).icons)) {
    const outline = Buffer.from(/ d="([^"]*)"/.exec(body)[1]), place = Buffer.alloc(8);
    place.writeInt32LE(from);
    place.writeInt32LE(outline.length, 4);
    list.push(Buffer.from([name.length]), Buffer.from(name), place);
    outlines.push(outline);
    from += outline.length;
}
const length = Buffer.alloc(4);
length.writeInt32LE(Buffer.concat(list).length);
writeFileSync(target, Buffer.concat([length, ...list, ...outlines]));
