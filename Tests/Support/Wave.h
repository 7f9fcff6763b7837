/*
 * Builds a mono WAV file of 8-bit PCM in memory.
 */
#pragma once

#include <cstdint>
#include <string>

/// A sound file with a second of silence.
inline std::string secondOfSilence()
{
    constexpr uint32_t size = 8000;
    const auto bytes = [](uint32_t value) { return std::string(reinterpret_cast<const char*>(&value), sizeof(value)); };
    // A rate of 8000 one-byte samples makes 8000 bytes one second; 8-bit samples are unsigned, so
    // 0x80 is silence.
    return "RIFF" + bytes(36 + size) + "WAVEfmt " + bytes(16) + bytes(1 | 1 << 16) + bytes(8000) + bytes(8000) +
           bytes(1 | 8 << 16) + "data" + bytes(size) + std::string(size, '\x80');
}
