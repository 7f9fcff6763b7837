#include "Engine/Base/Dictionary.h"
#include "Engine/Base/Object.h"
#include "Engine/Files/Files.h"
#include "Framework/DataBase.h"
#include "Framework/Serialize/CJSONReader.h"
#include "Game/Common/GlobalData.h"
#include "Game/Session/WebService/Configuration/GetStoreData.h"
#include "Game/Session/WebService/Configuration/GetStoreLang.h"
#include "Game/Session/WebService/InitData/ParseHelper.h"
#include "Tests/Support/GameServices.h"

#include <benchmark/benchmark.h>

#include <climits>
#include <filesystem>
#include <malloc.h>

namespace
{
/// The game's own files stay out of the folder from which this is run.
[[maybe_unused]] const bool hasFolder = []
{
    const std::string folder = std::filesystem::temp_directory_path() / "meadowrun-benchmarks/";
    std::filesystem::create_directories(folder);
    engine::Files::setRoots("", folder);
    return true;
}();

/// A document of so many records.
template <class Write> std::string makeDocument(int64_t count, Write write)
{
    // Each reading finds the memory of the one before, and none pays for getting it from the system.
    mallopt(M_TRIM_THRESHOLD, INT_MAX);
    mallopt(M_MMAP_THRESHOLD, INT_MAX);
    std::string text = R"({"data":{)";
    for (int64_t i = 0; i < count; ++i)
        text += (i ? ",\"" : "\"") + std::to_string(1000 + i) + "\":" + write(i);
    return text + "}}";
}

/// The usual item: prices, a place on the map, and what it makes from what.
std::string makeItem(int64_t i)
{
    const std::string number = std::to_string(i);
    return R"({"id":")" + number + R"(","type":")" + (i % 3 ? "buildings" : "seeds") +
           R"(","kind":"machines","class":"farm","price":)" + number + R"(,"sell_price":")" + number + R"(","level":)" +
           std::to_string(i % 150) +
           R"(,"size_x":2,"size_y":3,"map_object":true,"buyable":"1","giftable":false,"exp":5,"collect_in":3600,)"
           R"("growing_percent":0.25,"charm_point":4,"version":7,"scene":3,"raw_material":[1001,[1002,1003]],)"
           R"("product":[)" +
           number + R"(],"upgrade_levels":{"2":[{"id":1004,"qty":2}]}})";
}

std::string makeTexts(int64_t i)
{
    const std::string number = std::to_string(i);
    return R"({"name":"Mill number )" + number + R"(","desc":"Grinds what the fields give, )" + number + R"( sacks"})";
}

/// 10,000 items with the farm's data within 300 ms, and ten times as many in no more than twelve times the time.
void readCatalogue(benchmark::State& state)
{
    const GameServices services;
    const std::string rules = makeDocument(state.range(), makeItem);
    const std::string texts = makeDocument(state.range(), makeTexts);
    GlobalData* const session = GlobalData::instance();
    session->getStoreDict()->removeAll();
    const size_t before = mallinfo2().uordblks;
    for (auto _ : state)
    {
        const engine::AutoreleasePool pool;
        Zentik::CJSONReader items;
        items.parse(rules.data(), rules.size());
        GetStoreOri().process(items.getRootDataObject(), nullptr);
        Zentik::CJSONReader names;
        names.parse(texts.data(), texts.size());
        GetStoreLang().process(names.getRootDataObject(), nullptr);
        ParseHelper::mergeStoreLang();
        DataBase::purgeSharedStrValue();
    }
    session->clearTempStoreData();
    state.counters["bytes/item"] =
        static_cast<double>(mallinfo2().uordblks - before) / static_cast<double>(state.range());
    session->getStoreDict()->removeAll();
}
BENCHMARK(readCatalogue)->Arg(10'000)->Arg(100'000)->MinWarmUpTime(1)->MinTime(2)->Unit(benchmark::kMillisecond);
}
