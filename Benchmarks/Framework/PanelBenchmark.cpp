/*
 * Measures fitting and shortening labels, and opening a panel from a layout. For the labels, Texts
 * supplies the measuring that the functions of CUIContext build on, straight from Label. For the
 * panel, a layout is compiled once into a temporary file, which LayoutReader then reads with or
 * without its cache. That cache is set for the whole class, so it has to be taken back at the end.
 */
#include "Engine/Layout/AnimationManager.h"
#include "Engine/Layout/LayoutReader.h"
#include "Engine/Scene/Node.h"
#include "Engine/Text/Label.h"
#include "Framework/UI/CUIContext.h"
#include "Tools/LayoutCompiler/LayoutSource.h"
#include "engine-additions/NodeClone.h"

#include <benchmark/benchmark.h>

#include <filesystem>
#include <fstream>

using namespace engine;

namespace
{
/// Measures as the Java side does, without the way there.
class Texts : public Zentik::CUIContext
{
public:
    Size getActualContentSize(const char* text, const char* font, int size, const Size& constraint) override
    {
        // Only the width limits the text, rounded down to whole points; the height of the
        // constraint is ignored.
        return Label::measure(text, font, static_cast<float>(size), std::floor(constraint.width));
    }
    bool isUTF8String(const char*, int) override { return true; }
};

/// Names and sentences, of which every second one is too long.
std::vector<std::string> makeTexts(int count)
{
    const char* const words[] = {"Carrots", "water", "from", "the",         "mill",
                                 "для",     "фермы", "农场", "Gewächshaus", "now"};
    std::vector<std::string> texts;
    for (int i = 0; i < count; ++i)
    {
        std::string text = std::to_string(i);
        // Text i has its number and one to eight words. Steps of 3 through ten words don't meet
        // the same word twice within a text. Text 9 becomes "9 now from". The words mix scripts,
        // so that characters of several lengths in UTF-8 are measured.
        for (int word = 0; word < 1 + i % 8; ++word)
            text.append(" ").append(words[(i + word * 3) % 10]);
        texts.push_back(text);
    }
    return texts;
}

void fitLabels(benchmark::State& state)
{
    Texts texts;
    const std::vector<std::string> labels = makeTexts(1000);
    for (auto _ : state)
        for (const std::string& label : labels)
            benchmark::DoNotOptimize(texts.autofitString(label.c_str(), 200, "", 24));
}
BENCHMARK(fitLabels)->Unit(benchmark::kMillisecond);

void shortenLabels(benchmark::State& state)
{
    Texts texts;
    const std::vector<std::string> labels = makeTexts(1000);
    for (auto _ : state)
        for (const std::string& label : labels)
            benchmark::DoNotOptimize(texts.ellipsisUTF8String(label.c_str(), 200, "", 24));
}
BENCHMARK(shortenLabels)->Unit(benchmark::kMillisecond);

/// A panel of 400 nodes, read from its file or copied.
void openPanel(benchmark::State& state)
{
    std::string cells;
    // Each cell has four nodes: the layer, its label, the menu and the menu's item. The text of
    // each starts with a comma, which is valid because the list below begins with an empty node.
    for (int i = 0; i < 100; ++i)
        cells += R"(, { "kind": "colorLayer", "size": [90, 40], "position": [5, 5], "tag": )" + std::to_string(i) +
                 R"(, "children": [ { "kind": "label", "text": "Carrots", "fontSize": 20 }, { "kind": "menu",
                 "children": [ { "kind": "menuItem", "selector": "onPress", "size": [40, 40] } ] } ] })";
    std::string layout, problem;
    compileLayout(R"({ "root": { "children": [ {})" + cells + "] } }", layout, problem);
    const std::filesystem::path path = std::filesystem::temp_directory_path() / "benchmark.ccbi";
    // The stream is a temporary that closes at the end of this statement, so the file is complete
    // before it is read.
    std::ofstream(path, std::ios::binary) << layout;

    NodeCloneCache cache;
    LayoutReader::setCache(&cache);
    const bool useCache = state.range(0);
    state.SetLabel(useCache ? "copied" : "read");
    for (auto _ : state)
    {
        // Empties itself at the end of each iteration, so panels don't pile up and releasing them
        // is part of the time.
        const AutoreleasePool pool;
        LayoutReader* const reader = LayoutReader::create();
        reader->setUseCache(useCache);
        benchmark::DoNotOptimize(reader->read(path, nullptr));
    }
    // The cache is a local variable, so it is emptied and detached before it goes out of scope.
    LayoutReader::cleanCache();
    LayoutReader::setCache(nullptr);
    std::filesystem::remove(path);
}
BENCHMARK(openPanel)->DenseRange(0, 1)->Unit(benchmark::kMicrosecond);
}
