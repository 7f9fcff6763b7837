#pragma once

#include <string>

namespace rtm
{
/// What became of a connection.
enum class ConnState
{
    Connected,
    Error,
    Closed, ///< by the other side
    TimedOut
};

/// The system's error behind it.
struct ConnError
{
    int code = 0;
    std::string message;
};
}
