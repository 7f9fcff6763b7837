#pragma once

#include <cstdint>
#include <string>

/// The SHA-256 digest of bytes that arrive in pieces. Nothing in the game uses it yet.
class SHA256
{
public:
    SHA256() { init(); }

    void init();
    void update(const unsigned char* bytes, uint32_t length);
    void final(unsigned char digest[32]);

private:
    alignas(8) unsigned char m_state[112]; ///< of OpenSSL
};

/// The digest of a text as 64 hexadecimal digits.
std::string sha256(std::string text);
