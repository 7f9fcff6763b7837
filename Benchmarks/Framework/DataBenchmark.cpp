/*
 * Measures the two halves of the data layer: reading a large document, and the fields of a
 * DataBase record. The JSON and MessagePack readers get the same farm, the latter converted from
 * the former before its loop, and readAll visits their whole trees, so that a reader can't gain by
 * putting work off. RapidJSON only parses the text and serves as the yardstick. The record
 * benchmarks share one list of names and measure reading, missing, writing and memory.
 */
#include "Framework/DataBase.h"
#include "Framework/Serialize/CJSONReader.h"
#include "Framework/Serialize/CMPReader.h"
#include "Framework/Serialize/CSerializer.h"

#include <benchmark/benchmark.h>
#include <rapidjson/document.h>

#include <climits>
#include <malloc.h>
#include <memory>

using namespace Zentik;

namespace
{
/// A farm as a server sends it, 10 MB of objects with a dozen fields.
const std::string& farm()
{
    static const std::string text = []
    {
        // All readers find the memory of the one before, and none pays for getting it from the system.
        mallopt(M_TRIM_THRESHOLD, INT_MAX);
        mallopt(M_MMAP_THRESHOLD, INT_MAX);
        std::string objects = R"({"map":{)";
        // Stops at the first object that brings the text to 10,000,000 bytes. Object 450 gets the
        // id 100450, x 50 and y 2, as rows are 200 wide. A comma precedes every object but the
        // first, which keeps the JSON valid.
        for (int i = 0; objects.size() < 10'000'000; ++i)
        {
            const std::string id = std::to_string(100'000 + i);
            objects +=
                (i ? ",\"" : "\"") + id + R"(":{"id":")" + id + R"(","type":"tree","kind":"plants","x":)" +
                std::to_string(i % 200) + R"(,"y":)" + std::to_string(i / 200) +
                R"(,"start_time":1400000000,"rate":0.75,"ripe":true,"animals":null,"flipped":"0","needs":[1,2,3],)"
                R"("name":"An apple tree by the pond"})";
        }
        return objects + "}}";
    }();
    return text;
}

/// Looks at every value once.
size_t readAll(IDataObject* object)
{
    // The sum has no meaning of its own. It makes the result depend on each value, so that the
    // compiler can't drop the calls. Strings add their first character, the key "id" for example
    // 105, and whatever is neither container nor string goes through getInt64 with 0 as the
    // default.
    size_t sum = 0;
    if (object->isDictionary())
    {
        // The loop runs while dictEnd returns true, so here it tells that there is a member,
        // contrary to what its name suggests. The position is kept in the object, not in an
        // iterator, so one object can't be walked twice at the same time.
        for (object->dictBegin(); object->dictEnd(); object->dictNext())
        {
            IDataDictMember* const member = object->currDictMember();
            sum += static_cast<size_t>(member->key()->getString()[0]) + readAll(member->value());
        }
    }
    else if (object->isArray())
    {
        for (int i = 0; i < object->arraySize(); ++i)
            sum += readAll(object->getArrayObject(i));
    }
    else if (object->isString())
        sum += static_cast<size_t>(object->getString()[0]);
    else
        sum += static_cast<size_t>(object->getInt64(0));
    return sum;
}

void parseWithRapidJSON(benchmark::State& state)
{
    const std::string& text = farm();
    for (auto _ : state)
    {
        // Made anew in each iteration, so freeing the document is part of the time, as it is for
        // the readers below.
        rapidjson::Document document;
        document.Parse(text.c_str());
        benchmark::DoNotOptimize(document);
    }
}
BENCHMARK(parseWithRapidJSON)->Unit(benchmark::kMillisecond);

/// Stays within twice the time of the one above.
void parseAndReadJSON(benchmark::State& state)
{
    for (auto _ : state)
    {
        CJSONReader reader;
        reader.parse(farm().data(), farm().size());
        benchmark::DoNotOptimize(readAll(reader.getRootDataObject()));
    }
}
BENCHMARK(parseAndReadJSON)->Unit(benchmark::kMillisecond);

void parseAndReadMessagePack(benchmark::State& state)
{
    CJSONReader json;
    json.parse(farm().data(), farm().size());
    size_t size = 0;
    // The writer returns an array that the caller must free, and gives its length through size.
    const std::unique_ptr<char[]> bytes(CSerializer().writeToMsgPack(json.getRootDataObject(), size));
    for (auto _ : state)
    {
        CMPReader reader;
        reader.parse(bytes.get(), size - 1);
        benchmark::DoNotOptimize(readAll(reader.getRootDataObject()));
    }
}
BENCHMARK(parseAndReadMessagePack)->Unit(benchmark::kMillisecond);

// The length of this list is also the capacity asked for each record and a divisor of the results,
// so names can be added without changing the benchmarks.
constexpr const char* fieldNames[] = {"type",     "kind",    "upgrade_level", "start_time", "size_x",
                                      "size_y",   "flipped", "raw_materials", "op",         "coins",
                                      "is_multi", "name",    "level",         "experience", "collect_in",
                                      "buyable",  "animals", "output",        "sell_for",   "unlock_at"};

void fill(DataBase& record)
{
    for (const char* const name : fieldNames)
        record.setIntValue(name, 1);
}

/// Under 50 ns for a field of a catalogue item.
void getField(benchmark::State& state)
{
    DataBase record(std::size(fieldNames));
    fill(record);
    size_t i = 0;
    // Goes through the names in turn, the 21st read being "type" again, so the result is an
    // average over the fields and not the cost of a single one.
    for (auto _ : state)
        benchmark::DoNotOptimize(record.getIntValue(fieldNames[i++ % std::size(fieldNames)]));
}
BENCHMARK(getField);

void getMissingField(benchmark::State& state)
{
    DataBase record(std::size(fieldNames));
    fill(record);
    // Asks for the key ahead of the loop; the record itself is never given this field.
    DataBase::getKey("missing", DBTypeInt, true);
    for (auto _ : state)
        benchmark::DoNotOptimize(record.getIntValue("missing"));
}
BENCHMARK(getMissingField);

void setFields(benchmark::State& state)
{
    for (auto _ : state)
    {
        // Making and freeing the record is timed too, and spread over its 20 fields by the item
        // count below.
        DataBase record(std::size(fieldNames));
        fill(record);
    }
    state.SetItemsProcessed(state.iterations() * static_cast<int64_t>(std::size(fieldNames)));
}
BENCHMARK(setFields);

/// What a field of a record takes, with its share of the record itself.
void memoryOfFields(benchmark::State& state)
{
    constexpr size_t records = 10'000;
    std::vector<std::unique_ptr<DataBase>> catalogue(records);
    // Taken after the vector has its memory, so the table of pointers isn't counted. The growth is
    // divided by 10,000 records of 20 fields: 4,800,000 bytes would be 24 for a field.
    const size_t before = mallinfo2().uordblks;
    for (auto _ : state)
    {
        for (auto& record : catalogue)
        {
            record = std::make_unique<DataBase>(std::size(fieldNames));
            fill(*record);
        }
    }
    state.counters["bytes/field"] =
        static_cast<double>(mallinfo2().uordblks - before) / static_cast<double>(records * std::size(fieldNames));
}
BENCHMARK(memoryOfFields)->Iterations(1)->Unit(benchmark::kMillisecond);
}
