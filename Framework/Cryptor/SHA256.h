#pragma once

#include <cstdint>
#include <string>

/// The SHA-256 digest of bytes that arrive in pieces.
class SHA256
{
public:
    SHA256() { init(); }

    void init();
    void update(const unsigned char* bytes, uint32_t length);
    void final(unsigned char digest[32]);

private:
    void transform(const unsigned char* blocks, uint32_t count);

    uint32_t m_total;   ///< bytes in whole blocks so far
    uint32_t m_waiting; ///< bytes of the block that isn't full yet
    unsigned char m_block[128];
    uint32_t m_state[8];
};

/// The digest of a text as 64 hexadecimal digits.
std::string sha256(std::string text);
