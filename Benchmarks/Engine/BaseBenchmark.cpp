/*
 * Measures the engine's base classes by themselves: taking and dropping a reference, emitting a
 * signal, and finding a string key, with std::unordered_map beside it. Objects, listeners and keys
 * are made before the timed loop, so that the loop holds little but the operation in question.
 */
#include "Engine/Base/Dictionary.h"
#include "Engine/Base/Signal.h"
#include "Engine/Base/Values.h"

#include <benchmark/benchmark.h>

#include <unordered_map>

using namespace engine;

namespace
{
struct Field : has_slots, Object
{
    void grow(int days) { age += days; }
    int age = 0;
};

void retainAndRelease(benchmark::State& state)
{
    Field field;
    for (auto _ : state)
    {
        const Ref<Field> ref = &field;
        benchmark::DoNotOptimize(ref.get());
    }
}
BENCHMARK(retainAndRelease);

void emitToListeners(benchmark::State& state)
{
    Signal<int> dayPassed;
    // Sized once and not grown afterwards: the listeners are connected by address, and a growing
    // vector would move them.
    std::vector<Field> fields(static_cast<size_t>(state.range(0)));
    for (Field& field : fields)
        dayPassed.connect(&field, &Field::grow);
    for (auto _ : state)
        dayPassed(1);
    // With 1000 listeners an iteration counts as 1000 items, so the rate is per listener called
    // and both sizes can be compared.
    state.SetItemsProcessed(state.iterations() * state.range(0));
}
BENCHMARK(emitToListeners)->Arg(1)->Arg(1000);

std::string keyOf(int i)
{
    return "item_" + std::to_string(i);
}

void lookUpInDictionary(benchmark::State& state)
{
    const AutoreleasePool pool;
    const int count = static_cast<int>(state.range(0));
    Dictionary* const dictionary = Dictionary::create();
    for (int i = 0; i < count; ++i)
        dictionary->setObject(Integer::create(i), keyOf(i));
    // Built outside the loop to keep string building out of the time. The key exists for both
    // sizes: with 8 entries it is "item_4".
    const std::string key = keyOf(count / 2);
    for (auto _ : state)
        benchmark::DoNotOptimize(dictionary->objectForKey(key));
}
BENCHMARK(lookUpInDictionary)->Arg(8)->Arg(1000);

/// What the dictionary is measured against.
void lookUpInStandardMap(benchmark::State& state)
{
    const int count = static_cast<int>(state.range(0));
    std::unordered_map<std::string, int> map;
    for (int i = 0; i < count; ++i)
        map[keyOf(i)] = i;
    const std::string key = keyOf(count / 2);
    for (auto _ : state)
        benchmark::DoNotOptimize(map.find(key));
}
BENCHMARK(lookUpInStandardMap)->Arg(8)->Arg(1000);
}
