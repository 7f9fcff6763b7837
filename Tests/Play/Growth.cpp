/*
 * Notes address and size of allocations through the address sanitizer's hooks and reports those
 * that were never freed, summed by their callers. New allocations are noted between startNoting
 * and stopNoting, but frees are followed from the first start on. findKept groups the rest by
 * stack, turns the stacks into lines of our own sources and lists the largest sums. Without the
 * sanitizer, startNoting throws and findKept returns nothing.
 */
#include "Tests/Play/Growth.h"

#if __has_feature(address_sanitizer)

#include <sanitizer/allocator_interface.h>
#include <sanitizer/asan_interface.h>
#include <sanitizer/common_interface_defs.h>

#include <algorithm>
#include <array>
#include <map>
#include <mutex>
#include <string_view>
#include <unordered_map>
#include <vector>

namespace
{
using Stack = std::array<void*, 40>;

struct Sum
{
    size_t bytes = 0;
    size_t pieces = 0;

    void add(size_t moreBytes, size_t morePieces)
    {
        bytes += moreBytes;
        pieces += morePieces;
    }
};

std::mutex lock;
bool isNoting = false;
thread_local bool isBusy = false; ///< with its own allocations

/// Sizes by address. It lives as long as allocations are made.
std::unordered_map<const void*, size_t>& noted()
{
    static auto* const all = new std::unordered_map<const void*, size_t>;
    return *all;
}

void onAllocate(const volatile void* place, size_t size)
{
    if (!isNoting || isBusy)
        return;
    // Adding to the table allocates and calls this hook again. Without the mark the inner call
    // would wait for the lock that its own thread holds.
    isBusy = true;
    {
        const std::scoped_lock guard(lock);
        noted()[const_cast<const void*>(place)] = size;
    }
    isBusy = false;
}

void onFree(const volatile void* place)
{
    // isNoting isn't asked here: what ends after stopNoting must leave the table as well.
    // Otherwise it would count as kept, although its address may already serve something else.
    if (isBusy)
        return;
    isBusy = true;
    {
        const std::scoped_lock guard(lock);
        noted().erase(const_cast<const void*>(place));
    }
    isBusy = false;
}

/// "Game/Goods/Barn/StoreLayer.cpp:12", from the innermost on.
std::string describeCallers(const Stack& stack)
{
    constexpr int most = 12;
    static const std::string root = SOURCE_FOLDER "/";
    std::string lines;
    int count = 0;
    for (void* const caller : stack)
    {
        // Unused places of the stack are null. They leave the line empty, and it is passed over
        // like those of foreign sources.
        char line[400] = "";
        if (caller)
            __sanitizer_symbolize_pc(caller, "%S", line, sizeof(line));
        const std::string_view place = line;
        if (place.starts_with(root) && ++count <= most)
            lines.append("\n    ").append(place.substr(root.size()));
    }
    return lines;
}
}

void growth::startNoting()
{
    // The hooks are installed once, however often noting starts. The sanitizer returns 0 when it
    // can't take them, and noting then stays off.
    static const int installed = __sanitizer_install_malloc_and_free_hooks(onAllocate, onFree);
    isNoting = installed != 0;
}

void growth::stopNoting()
{
    isNoting = false;
}

growth::Kept growth::findKept()
{
    constexpr size_t mostPlaces = 20;
    std::map<Stack, Sum> byStack;
    // The map below allocates while the lock is held, so the hooks must stay out on this thread.
    isBusy = true;
    {
        const std::scoped_lock guard(lock);
        for (const auto& [place, size] : noted())
        {
            // Filled with nulls, so that equal stacks shorter than 40 callers are equal as keys.
            Stack stack{};
            int thread = 0;
            __asan_get_alloc_stack(const_cast<void*>(place), stack.data(), stack.size(), &thread);
            byStack[stack].add(size, 1);
        }
    }
    isBusy = false;

    Kept kept;
    std::map<std::string, Sum> byCallers;
    for (const auto& [stack, sum] : byStack)
    {
        const std::string callers = describeCallers(stack);
        if (callers.empty())
            continue;
        // Stacks that differ only in foreign callers read the same and become one place: 100 and
        // 50 bytes with the same lines are listed as 150.
        byCallers[callers].add(sum.bytes, sum.pieces);
        // This sum includes the places that are cut from the list below.
        kept.bytes += sum.bytes;
    }
    std::vector<std::pair<std::string, Sum>> sorted(byCallers.begin(), byCallers.end());
    std::sort(sorted.begin(), sorted.end(),
              [](const auto& a, const auto& b) { return a.second.bytes > b.second.bytes; });
    sorted.resize(std::min(sorted.size(), mostPlaces));
    for (const auto& [callers, sum] : sorted)
        kept.places +=
            std::to_string(sum.bytes) + " bytes in " + std::to_string(sum.pieces) + " pieces:" + callers + '\n';
    return kept;
}

#else

#include <stdexcept>

void growth::startNoting()
{
    throw std::runtime_error("only the address sanitizer knows what was allocated");
}

void growth::stopNoting() {}

growth::Kept growth::findKept()
{
    return {};
}

#endif
