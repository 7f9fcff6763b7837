#pragma once

#include "Framework/Messaging/Rtm/ChainBuffer.h"

#include <cstdint>
#include <optional>

namespace rtm
{
/// What a frame carries: a call or its answer, or a push or its reply. Others are unknown.
constexpr uint16_t callFlags = 1;
constexpr uint16_t pushFlags = 9;

/// Bytes of the length field with which a frame begins.
constexpr size_t lengthSize = 4;

/// Puts a message into a frame of its own.
ChainBuffer addHeader(const ChainBuffer& payload, uint16_t flags, uint32_t sequence, int16_t protocolId = 0);

/// Takes the message out of a frame. Nothing, and flags and sequence untouched, when the frame is cut short.
std::optional<ChainBuffer> removeHeader(const ChainBuffer& frame, uint16_t& flags, uint32_t& sequence);

/// Writes an integer in as few bytes as it needs, at most 5, and answers their number.
int writeVarint32(uint32_t value, uint8_t* out);
}
