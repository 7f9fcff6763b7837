#pragma once

#include <cstddef>

/// XXTEA over a whole buffer. The caller frees the result with free(); it is null for an empty or broken buffer. Of the
/// key up to 16 characters count. Plain bytes are followed by one zero byte, which the length doesn't count.
unsigned char* xxtea_encrypt(const void* data, size_t length, const char* key, size_t* outLength);
unsigned char* xxtea_decrypt(const void* data, size_t length, const char* key, size_t* outLength);
