#pragma once

#include <cstddef>
#include <cstdint>

// AES in a container that carries its mode, padding and start vector. Where an output is null, only its size is
// reported.

struct OAES_CTX;

enum OAES_RET : int
{
    OAES_RET_SUCCESS = 0,
    OAES_RET_UNKNOWN = 1,
    OAES_RET_ARG1 = 2, ///< the first argument is missing or wrong, and so on
    OAES_RET_ARG2 = 3,
    OAES_RET_ARG3 = 4,
    OAES_RET_ARG4 = 5,
    OAES_RET_ARG5 = 6,
    OAES_RET_NOKEY = 7,
    OAES_RET_MEM = 8,
    OAES_RET_BUF = 9, ///< the output has too little room
    OAES_RET_HEADER = 10
};

enum OAES_OPTION : uint16_t
{
    OAES_OPTION_ECB = 1,
    OAES_OPTION_CBC = 2
};

OAES_CTX* oaes_alloc();
OAES_RET oaes_free(OAES_CTX** context);
/// Without a start vector, a random one is used.
OAES_RET oaes_set_option(OAES_CTX* context, uint16_t option, const uint8_t* vector);

OAES_RET oaes_key_set_128(OAES_CTX* context, const uint8_t key[16]);
OAES_RET oaes_key_set_192(OAES_CTX* context, const uint8_t key[24]);
OAES_RET oaes_key_set_256(OAES_CTX* context, const uint8_t key[32]);
OAES_RET oaes_key_gen_128(OAES_CTX* context);
OAES_RET oaes_key_gen_192(OAES_CTX* context);
OAES_RET oaes_key_gen_256(OAES_CTX* context);
OAES_RET oaes_key_export(OAES_CTX* context, uint8_t* out, size_t* size);
OAES_RET oaes_key_export_data(OAES_CTX* context, uint8_t* out, size_t* size);
OAES_RET oaes_key_import(OAES_CTX* context, const uint8_t* blob, size_t length);
OAES_RET oaes_key_import_data(OAES_CTX* context, const uint8_t* key, size_t length);

OAES_RET oaes_encrypt(OAES_CTX* context, const uint8_t* in, size_t length, uint8_t* out, size_t* size);
OAES_RET oaes_decrypt(OAES_CTX* context, const uint8_t* in, size_t length, uint8_t* out, size_t* size);

OAES_RET oaes_base64_encode(const uint8_t* in, size_t length, char* out, size_t* size);
OAES_RET oaes_base64_decode(const char* in, size_t length, uint8_t* out, size_t* size);
/// Hexadecimal, 16 bytes a line.
OAES_RET oaes_sprintf(char* out, size_t* size, const uint8_t* in, size_t length);
