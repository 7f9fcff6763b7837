/*
 * Encrypts and decrypts with AES through OpenSSL, and wraps the result in a container that tells
 * the decrypting side its mode, start vector and padding. A context from oaes_alloc needs a key,
 * set, drawn or imported, before either direction works. Functions that write a buffer share
 * isOver: call once with a null output to learn the size, then again with that much room.
 * Encrypting in CBC mode changes the context, as each container hands its last block on as the
 * next start vector; decrypting leaves the context alone.
 */
#include "Framework/Cryptor/Aes.h"

#include "Library/Util/Base64.h"

#include <algorithm>
#include <climits>
#include <cstdio>
#include <cstring>
#include <memory>
#include <new>
#include <openssl/evp.h>
#include <openssl/rand.h>
#include <string>

/// What is needed between two calls.
struct OAES_CTX
{
    // One of the two OAES_OPTION values, used for encrypting only.
    uint16_t option;
    // Start vector of the next container; all zero in ECB mode.
    uint8_t vector[16];
    uint8_t key[32];
    size_t keyLength; ///< 0 without a key
};

namespace
{
constexpr size_t blockSize = 16;

// The container: a block of random bytes with two fields in it, the start vector, and the enciphered blocks.
constexpr size_t optionOffset = 6;
// Holds 1 when padding was added, and 0 when the plain length was a multiple of 16.
constexpr size_t paddingOffset = 8;
// The enciphered blocks start at byte 32, behind the header block and the start vector.
constexpr size_t headerSize = 2 * blockSize;

constexpr uint8_t keyHeader[] = {'O', 'A', 'E', 'S', 1, 1}; ///< name, version, kind
// One byte in the exported key's 16-byte header; the key itself follows at byte 16.
constexpr size_t keyLengthOffset = 7;

bool isKeyLength(size_t length)
{
    return length == 16 || length == 24 || length == 32;
}

bool drawBytes(uint8_t* bytes, size_t count)
{
    return RAND_bytes(bytes, static_cast<int>(count)) == 1;
}

/// True when the call is over: only the size was asked for, or there is too little room.
bool isOver(const void* out, size_t* size, size_t needed, OAES_RET& result)
{
    // A null output succeeds whatever *size holds, so a caller may pass 0 there. When the room is
    // too small, *size keeps the caller's value and the needed size is not reported.
    result = !out || *size >= needed ? OAES_RET_SUCCESS : OAES_RET_BUF;
    if (result == OAES_RET_SUCCESS)
        *size = needed;
    return !out || result != OAES_RET_SUCCESS;
}

// Lengths other than 16 and 24 fall through to the 256-bit ciphers, so callers must rule out a
// missing key first.
const EVP_CIPHER* cipherFor(size_t keyLength, uint16_t option)
{
    const bool chains = option == OAES_OPTION_CBC;
    if (keyLength == 16)
        return chains ? EVP_aes_128_cbc() : EVP_aes_128_ecb();
    if (keyLength == 24)
        return chains ? EVP_aes_192_cbc() : EVP_aes_192_ecb();
    return chains ? EVP_aes_256_cbc() : EVP_aes_256_ecb();
}

/// Runs over whole blocks.
bool runCipher(const OAES_CTX& context, uint16_t option, const uint8_t* vector, bool encrypts, const uint8_t* in,
               size_t length, uint8_t* out)
{
    const std::unique_ptr<EVP_CIPHER_CTX, void (*)(EVP_CIPHER_CTX*)> cipher(EVP_CIPHER_CTX_new(), EVP_CIPHER_CTX_free);
    int written = 0;
    // EVP counts in int, hence the limit. With its own padding off, whole blocks come out at the
    // length they went in and no final call is needed. The vector is only read, so chaining across
    // containers is left to oaes_encrypt.
    return cipher && length <= INT_MAX &&
           EVP_CipherInit_ex(cipher.get(), cipherFor(context.keyLength, option), nullptr, context.key, vector,
                             encrypts) == 1 &&
           EVP_CIPHER_CTX_set_padding(cipher.get(), 0) == 1 &&
           EVP_CipherUpdate(cipher.get(), out, &written, in, static_cast<int>(length)) == 1 &&
           static_cast<size_t>(written) == length;
}

// Does not check the length: callers pass a fixed or checked one, as more than 32 bytes would
// overrun the key field.
OAES_RET setKey(OAES_CTX* context, const uint8_t* key, size_t length)
{
    if (!context)
        return OAES_RET_ARG1;
    if (!key)
        return OAES_RET_ARG2;
    std::memcpy(context->key, key, length);
    context->keyLength = length;
    return OAES_RET_SUCCESS;
}

OAES_RET drawKey(OAES_CTX* context, size_t length)
{
    uint8_t key[32];
    return drawBytes(key, length) ? setKey(context, key, length) : OAES_RET_UNKNOWN;
}

// keyOffset leaves room for a header in front of the key: 16 for the full blob, 0 for the bare
// bytes. Success also covers a mere size request, so a caller that writes more must test out
// itself.
OAES_RET exportKey(const OAES_CTX* context, uint8_t* out, size_t* size, size_t keyOffset)
{
    if (!context)
        return OAES_RET_ARG1;
    if (!size)
        return OAES_RET_ARG3;
    if (!context->keyLength)
        return OAES_RET_NOKEY;
    OAES_RET result;
    if (!isOver(out, size, keyOffset + context->keyLength, result))
        std::memcpy(out + keyOffset, context->key, context->keyLength);
    return result;
}

/// The padding counts up from 1. Gives its length, 0 when it is broken.
size_t paddingOf(const uint8_t* block)
{
    // The last byte is the length. A plain text of 13 bytes ends in 1, 2, 3, so the 3 says that
    // three bytes are to be checked. Encrypting adds 1 to 15 bytes, so 16 and above are refused
    // here, and a 0 is returned as broken too.
    const size_t length = block[blockSize - 1];
    if (length >= blockSize)
        return 0;
    for (size_t i = 0; i < length; ++i)
        if (block[blockSize - length + i] != i + 1)
            return 0;
    return length;
}
}

OAES_CTX* oaes_alloc()
{
    auto* context = new (std::nothrow) OAES_CTX{};
    // A new context starts in CBC mode with a random vector. If none can be drawn, oaes_free also
    // sets the pointer to null, and that is what is returned.
    if (context && oaes_set_option(context, OAES_OPTION_CBC, nullptr) != OAES_RET_SUCCESS)
        oaes_free(&context);
    return context;
}

OAES_RET oaes_free(OAES_CTX** context)
{
    if (!context)
        return OAES_RET_ARG1;
    // Deleting null does nothing, so freeing twice through the same pointer is harmless.
    delete *context;
    *context = nullptr;
    return OAES_RET_SUCCESS;
}

OAES_RET oaes_set_option(OAES_CTX* context, uint16_t option, const uint8_t* vector)
{
    if (!context)
        return OAES_RET_ARG1;
    if (option != OAES_OPTION_ECB && option != OAES_OPTION_CBC)
        return OAES_RET_ARG2;
    // Prepared aside, so that a failed draw leaves the old mode and vector in place.
    uint8_t fresh[blockSize] = {};
    if (option == OAES_OPTION_CBC && vector)
        std::memcpy(fresh, vector, blockSize);
    else if (option == OAES_OPTION_CBC && !drawBytes(fresh, blockSize))
        return OAES_RET_UNKNOWN;
    context->option = option;
    std::memcpy(context->vector, fresh, blockSize);
    return OAES_RET_SUCCESS;
}

OAES_RET oaes_key_set_128(OAES_CTX* context, const uint8_t key[16])
{
    return setKey(context, key, 16);
}

OAES_RET oaes_key_set_192(OAES_CTX* context, const uint8_t key[24])
{
    return setKey(context, key, 24);
}

OAES_RET oaes_key_set_256(OAES_CTX* context, const uint8_t key[32])
{
    return setKey(context, key, 32);
}

OAES_RET oaes_key_gen_128(OAES_CTX* context)
{
    return drawKey(context, 16);
}

OAES_RET oaes_key_gen_192(OAES_CTX* context)
{
    return drawKey(context, 24);
}

OAES_RET oaes_key_gen_256(OAES_CTX* context)
{
    return drawKey(context, 32);
}

OAES_RET oaes_key_export(OAES_CTX* context, uint8_t* out, size_t* size)
{
    const OAES_RET result = exportKey(context, out, size, blockSize);
    if (result != OAES_RET_SUCCESS || !out)
        return result;
    // exportKey has already written the key from byte 16 on. Bytes 0 to 5 take the fixed header
    // and byte 7 the length; the others stay 0.
    std::fill_n(out, blockSize, 0);
    std::copy(std::begin(keyHeader), std::end(keyHeader), out);
    out[keyLengthOffset] = static_cast<uint8_t>(context->keyLength);
    return result;
}

OAES_RET oaes_key_export_data(OAES_CTX* context, uint8_t* out, size_t* size)
{
    return exportKey(context, out, size, 0);
}

OAES_RET oaes_key_import(OAES_CTX* context, const uint8_t* blob, size_t length)
{
    if (!context)
        return OAES_RET_ARG1;
    if (!blob)
        return OAES_RET_ARG2;
    // Comes before the header is read, since a shorter blob has no length byte to look at.
    if (length < blockSize || !isKeyLength(length - blockSize))
        return OAES_RET_ARG3;
    const size_t keyLength = blob[keyLengthOffset];
    if (!std::equal(std::begin(keyHeader), std::end(keyHeader), blob) || !isKeyLength(keyLength))
        return OAES_RET_HEADER;
    // The stated length must fit the real one: a blob of 40 bytes that states 16 is refused, as 16
    // + 16 is 32.
    return length == blockSize + keyLength ? setKey(context, blob + blockSize, keyLength) : OAES_RET_ARG3;
}

OAES_RET oaes_key_import_data(OAES_CTX* context, const uint8_t* key, size_t length)
{
    // With a null argument the length is not judged here, so that setKey reports which one is
    // missing.
    if (context && key && !isKeyLength(length))
        return OAES_RET_ARG3;
    return setKey(context, key, length);
}

OAES_RET oaes_encrypt(OAES_CTX* context, const uint8_t* in, size_t length, uint8_t* out, size_t* size)
{
    if (!context)
        return OAES_RET_ARG1;
    if (!in)
        return OAES_RET_ARG2;
    if (!size)
        return OAES_RET_ARG5;
    // 20 bytes need 12 more, giving a container of 32 + 20 + 12 = 64 bytes; 32 bytes need none.
    const size_t padding = (blockSize - length % blockSize) % blockSize;
    OAES_RET result;
    if (isOver(out, size, headerSize + length + padding, result))
        return result;
    // Checked after the size request, which therefore works without a key.
    if (!context->keyLength)
        return OAES_RET_NOKEY;
    if (!drawBytes(out, blockSize))
        return OAES_RET_UNKNOWN;

    // The mode goes in low byte first. The header bytes that carry no field keep their random
    // values.
    out[optionOffset] = static_cast<uint8_t>(context->option);
    out[optionOffset + 1] = static_cast<uint8_t>(context->option >> 8);
    out[paddingOffset] = padding > 0;
    // Stored unenciphered, because decrypting needs it before the first block.
    std::memcpy(out + blockSize, context->vector, blockSize);
    uint8_t* const blocks = out + headerSize;
    std::memcpy(blocks, in, length);
    for (size_t i = 0; i < padding; ++i)
        blocks[length + i] = static_cast<uint8_t>(i + 1);

    // Enciphers in place, over the padded copy of the input.
    if (!runCipher(*context, context->option, context->vector, true, blocks, length + padding, blocks))
        return OAES_RET_UNKNOWN;
    // The next container goes on from the last block, which is the vector itself when there was none.
    if (context->option == OAES_OPTION_CBC)
        std::memcpy(context->vector, out + *size - blockSize, blockSize);
    return OAES_RET_SUCCESS;
}

OAES_RET oaes_decrypt(OAES_CTX* context, const uint8_t* in, size_t length, uint8_t* out, size_t* size)
{
    if (!context)
        return OAES_RET_ARG1;
    if (!in)
        return OAES_RET_ARG2;
    if (length < headerSize || length % blockSize)
        return OAES_RET_ARG3;
    if (!size)
        return OAES_RET_ARG5;
    OAES_RET result;
    // The size still includes padding: a container of 64 bytes asks for 32 bytes of room even if
    // only 20 are plain text.
    if (isOver(out, size, length - headerSize, result))
        return result;
    if (!context->keyLength)
        return OAES_RET_NOKEY;

    // Mode and vector come from the container, so the context's own option need not match.
    const auto option = static_cast<uint16_t>(in[optionOffset] | in[optionOffset + 1] << 8);
    const uint8_t isPadded = in[paddingOffset];
    if ((option != OAES_OPTION_ECB && option != OAES_OPTION_CBC) || isPadded > 1)
        return OAES_RET_HEADER;
    if (!runCipher(*context, option, in + blockSize, false, in + headerSize, *size, out))
        return OAES_RET_UNKNOWN;
    if (!isPadded)
        return OAES_RET_SUCCESS;

    // Without blocks there is no last block to read, and a container that still claims padding is
    // refused.
    const size_t padding = *size ? paddingOf(out + *size - blockSize) : 0;
    if (!padding)
        return OAES_RET_HEADER;
    *size -= padding;
    // Clears the padding left behind the plain text; *size no longer counts it.
    std::fill_n(out + *size, padding, 0);
    return OAES_RET_SUCCESS;
}

OAES_RET oaes_base64_encode(const uint8_t* in, size_t length, char* out, size_t* size)
{
    if (!in || !length || length > UINT_MAX || !size)
        return OAES_RET_UNKNOWN;
    // Kept because isOver overwrites *size with the needed size.
    const size_t room = *size;
    OAES_RET result;
    // Four characters for every three bytes begun, plus a terminator: 4 bytes need 8 + 1 = 9. Too
    // little room is reported as OAES_RET_UNKNOWN here.
    if (isOver(out, size, (length + 2) / 3 * 4 + 1, result))
        return result == OAES_RET_BUF ? OAES_RET_UNKNOWN : result;
    // The zeros supply the terminator, which the final *size does not count.
    std::fill_n(out, room, 0);
    *size = base64_encode(in, static_cast<unsigned>(length)).copy(out, *size);
    return OAES_RET_SUCCESS;
}

OAES_RET oaes_base64_decode(const char* in, size_t length, uint8_t* out, size_t* size)
{
    if (!in || !length || !size)
        return OAES_RET_UNKNOWN;
    OAES_RET result;
    // An upper bound: 8 characters ask for 6 bytes of room, and *size then drops to the number
    // really copied.
    if (isOver(out, size, (length + 3) / 4 * 3, result))
        return result == OAES_RET_BUF ? OAES_RET_UNKNOWN : result;
    *size = base64_decode(std::string(in, length)).copy(reinterpret_cast<char*>(out), *size);
    return OAES_RET_SUCCESS;
}

OAES_RET oaes_sprintf(char* out, size_t* size, const uint8_t* in, size_t length)
{
    if (!size)
        return OAES_RET_ARG2;
    if (!in)
        return OAES_RET_ARG3;
    OAES_RET result;
    // Three characters a byte, one line break for each full 16 bytes, and the terminator: 17 bytes
    // need 51 + 1 + 1 = 53.
    if (isOver(out, size, 3 * length + length / blockSize + 1, result))
        return result;
    *out = 0;
    // Each call starts on the terminator of the one before, so the text stays joined and
    // terminated.
    for (size_t i = 0; i < length; ++i)
        out += std::sprintf(out, i % blockSize == blockSize - 1 ? "%02x \n" : "%02x ", in[i]);
    return OAES_RET_SUCCESS;
}
