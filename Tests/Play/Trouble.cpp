#include "Tests/Play/Trouble.h"

#include <functional>
#include <random>

namespace
{
constexpr int64_t spell = 20'000; ///< milliseconds: the least that nobody is there

std::mt19937 drawFrom(unsigned seed, int64_t time, size_t what)
{
    std::seed_seq numbers{static_cast<size_t>(seed), static_cast<size_t>(time), what};
    return std::mt19937(numbers);
}
}

std::optional<GameServer::Answer> Trouble::operator()(const GameServer::Request& request) const
{
    using Ending = GameServer::Ending;
    const GameServer::Answer nobody = {.status = {}, .body = "", .ending = Ending::Cut};
    if (drawFrom(m_seed, request.time / spell, 0)() % 8 == 0)
        return nobody;
    // The body would make it another day on each machine: it tells of memory, processor and system.
    // The rest of a file is another one than the whole: else each attempt to get it would end in its middle.
    const auto range = request.headers.find("range");
    const size_t what = std::hash<std::string>()(request.url + (range == request.headers.end() ? "" : range->second));
    std::mt19937 random = drawFrom(m_seed, request.time, what);
    switch (random() % 12)
    {
    case 0:
    case 1:
        return GameServer::Answer{.status = {}, .delay = static_cast<int>(500 + random() % 8000)};
    case 2:
        return GameServer::Answer{.status = {}, .ending = Ending::Cut}; // it has done what it was asked to
    case 3:
        return GameServer::Answer{.status = 500, .body = "out of order"};
    case 4:
        return nobody;
    default:
        return {};
    }
}
