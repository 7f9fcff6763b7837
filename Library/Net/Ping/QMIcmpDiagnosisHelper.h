#pragma once

#include <array>
#include <cstddef>

/// Builds ping packets and checks their answers.
struct QMIcmpDiagnosisHelper
{
    static constexpr size_t packetSize = 64;
    using Packet = std::array<char, packetSize>;

    /// The Internet checksum.
    static unsigned short in_cksumWithBuffer(const void* buffer, size_t size);

    static Packet constructPacketWithSeq(unsigned short sequence, unsigned short identifier);

    /// Whether it is a whole and undamaged answer to a ping.
    static bool isValidPingResponseWithBuffer(const char* buffer, size_t length);
};
