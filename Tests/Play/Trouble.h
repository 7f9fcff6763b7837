#pragma once

#include "Host/GameServer.h"

/// A bad line to a server in trouble: answers come late, end in their middle or don't come, the server fails, and now
/// and then nobody is there for a while. All at random from a seed, and the same for the same request at the same time.
class Trouble
{
public:
    /// The log may tell of it. A friend's farm opens also where pictures didn't come.
    static constexpr const char* traces[] = {
        "[ LogError Network",      "[ LogError GameLoader", "Resource download failed",     "Loading neighbor error",
        "NewMachine view == NULL", "/phone/Resources/",     "picture \"localItemResources/"};

    explicit Trouble(unsigned seed) : m_seed(seed) {}
    std::optional<GameServer::Answer> operator()(const GameServer::Request& request) const;

private:
    unsigned m_seed;
};
