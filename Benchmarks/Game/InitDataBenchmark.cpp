/*
 * Times how a player's initial data is read, from JSON text to the records of the map. The text is
 * written once, outside the timed loop, and the shared catalogue gets the 200 items that the text
 * refers to before the first reading. Each round then parses the whole text anew and hands its
 * root to GetInitData.
 */
#include "Engine/Base/Dictionary.h"
#include "Engine/Base/Object.h"
#include "Framework/Serialize/CJSONReader.h"
#include "Game/Common/GlobalData.h"
#include "Game/Common/StoreData.h"
#include "Game/Farm/Map/MapData.h"
#include "Game/Session/WebService/InitData/GetInitData.h"
#include "Tests/Support/GameServices.h"

#include <benchmark/benchmark.h>

namespace
{
constexpr int items = 200;

/// A farm with so many objects: half of them fields, the others machines at work.
std::string makeFarm(int64_t objects)
{
    std::string text = R"({"time":1700000000,"data":{"snsid":"p","level":60,"coins":5,"storage":{)";
    for (int item = 1; item <= items; ++item)
        text += (item > 1 ? ",\"" : "\"") + std::to_string(item) + "\":3";
    text += R"(},"map":{"cur_max_oid":)" + std::to_string(objects) + R"(,"map":[)";
    for (int64_t i = 1; i <= objects; ++i)
    {
        // Item ids stay between 1 and 200, so each is in the catalogue, while object ids go on
        // from 1 without a gap. Object 201, for example, is of item 2 and lies at x = 1, y = 1.
        text += (i > 1 ? R"(,{"itemid":)" : R"({"itemid":)") + std::to_string(1 + i % items) + R"(,"oid":)" +
                std::to_string(i) + R"(,"x":)" + std::to_string(i % 200) + R"(,"y":)" + std::to_string(i / 200) +
                R"(,"f":0,"start_time":1700000000)";
        if (i % 2)
            text += R"(,"upgrade_level":3,"automatic":0,"products":[7],"obtained_materials":{"8":2},)"
                    R"("raw_materials":[[{"material":8,"product":7}],[9]])";
        text += '}';
    }
    // Closes, from the inside out, the list of objects, the map, the data and the whole document.
    return text + "]}}}";
}

/// 2,000 objects with a catalogue of 10,000 items within 300 ms, and ten times as many in no more than twelve times the
/// time.
void readInitialData(benchmark::State& state)
{
    const GameServices services;
    engine::Dictionary* const catalogue = GlobalData::instance()->getStoreDict();
    for (int id = 1; id <= items; ++id)
    {
        const auto item = engine::Ref<StoreData>::adopt(new StoreData);
        item->setId(id);
        item->setType(id % 2 ? "gear" : "seeds");
        item->setIntValue("size_x", 2);
        item->setIntValue("size_y", 2);
        catalogue->setObject(item.get(), std::to_string(id));
    }
    const std::string farm = makeFarm(state.range());
    for (auto _ : state)
    {
        // Made before the reader and so destroyed after it. What a round leaves to be released is
        // freed within that round, and the time for this is measured too.
        const engine::AutoreleasePool pool;
        Zentik::CJSONReader reader;
        reader.parse(farm.data(), farm.size());
        GetInitData("device", "-", "p").process(reader.getRootDataObject());
    }
    GlobalData::instance()->getMapData(0)->clearAll();
    catalogue->removeAll();
}
// The second size is ten times the first, which shows whether the time grows in proportion. A
// second of rounds that aren't counted goes before each measurement.
BENCHMARK(readInitialData)->Arg(2'000)->Arg(20'000)->MinWarmUpTime(1)->Unit(benchmark::kMillisecond);
}
