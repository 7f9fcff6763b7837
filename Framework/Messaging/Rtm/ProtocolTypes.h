#pragma once

#include <cstdint>

namespace rtm
{
/// What a field holds, as the wire tells it.
enum class TType : uint8_t
{
    Stop = 0, ///< no further field
    Bool = 2,
    Byte = 3,
    I16 = 6,
    I32 = 8,
    I64 = 10,
    String = 11,
    Struct = 12,
    Map = 13,
    Set = 14,
    List = 15
};

enum class MessageType : uint8_t
{
    Call = 1,
    Reply = 2,
    Exception = 3
};

/// Every message begins with it, and with its type in the lowest byte.
constexpr uint32_t versionMark = 0x80010000;
}
