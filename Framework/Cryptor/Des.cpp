// The old functions of OpenSSL take single blocks and weak keys, and need no provider.
#define OPENSSL_SUPPRESS_DEPRECATED

#include "Framework/Cryptor/Des.h"

#include <cstring>
#include <openssl/des.h>

namespace
{
constexpr int words = 32; ///< of one key in one direction

// Schedules are copied to and from plain word arrays, so both must have the same size: 16 subkeys
// of 8 bytes are 128 bytes, which is 32 words.
static_assert(sizeof(DES_key_schedule) == words * sizeof(uint32_t));

/// The subkeys in the opposite order. They come in pairs.
void reverse(const uint32_t* subkeys, uint32_t* reversed)
{
    // The two words of a pair keep their order and only the pairs change places: words 30 and 31
    // go to 0 and 1, words 28 and 29 to 2 and 3.
    for (int i = 0; i < words; i += 2)
        std::memcpy(reversed + i, subkeys + words - 2 - i, 2 * sizeof(uint32_t));
}
}

int des_main_ks(uint32_t subkeys[32], const uint8_t key[8])
{
    DES_key_schedule schedule;
    // The key's parity bits aren't checked either, so any eight bytes give a schedule.
    DES_set_key_unchecked(reinterpret_cast<const_DES_cblock*>(const_cast<uint8_t*>(key)), &schedule);
    std::memcpy(subkeys, &schedule, sizeof(schedule));
    return 0;
}

int des_set_key(des_context* context, const uint8_t key[8])
{
    des_main_ks(context->encryption, key);
    reverse(context->encryption, context->decryption);
    return 0;
}

int des_crypt(const uint32_t subkeys[32], const uint8_t in[8], uint8_t out[8])
{
    DES_key_schedule schedule;
    std::memcpy(&schedule, subkeys, sizeof(schedule));
    // Both directions use DES_ENCRYPT: DES undoes itself when the same rounds run with the subkeys
    // reversed, so the order in subkeys alone decides.
    DES_ecb_encrypt(reinterpret_cast<const_DES_cblock*>(const_cast<uint8_t*>(in)), reinterpret_cast<DES_cblock*>(out),
                    &schedule, DES_ENCRYPT);
    return 0;
}

int des_encrypt(const des_context* context, const uint8_t in[8], uint8_t out[8])
{
    return des_crypt(context->encryption, in, out);
}

int des_decrypt(const des_context* context, const uint8_t in[8], uint8_t out[8])
{
    return des_crypt(context->decryption, in, out);
}

int des3_set_2keys(des3_context* context, const uint8_t key1[8], const uint8_t key2[8])
{
    return des3_set_3keys(context, key1, key2, key1);
}

int des3_set_3keys(des3_context* context, const uint8_t key1[8], const uint8_t key2[8], const uint8_t key3[8])
{
    des_context first, second, third;
    des_set_key(&first, key1);
    des_set_key(&second, key2);
    des_set_key(&third, key3);

    // The way back takes the opposite steps in the opposite order. With three equal keys the first
    // two steps cancel out and plain DES remains.
    const uint32_t* const encryption[] = {first.encryption, second.decryption, third.encryption};
    const uint32_t* const decryption[] = {third.decryption, second.encryption, first.decryption};
    for (int i = 0; i < 3; ++i)
    {
        std::memcpy(context->encryption + i * words, encryption[i], sizeof(first.encryption));
        std::memcpy(context->decryption + i * words, decryption[i], sizeof(first.decryption));
    }
    return 0;
}

int des3_crypt(const uint32_t subkeys[96], const uint8_t in[8], uint8_t out[8])
{
    des_crypt(subkeys, in, out);
    // The later passes work in place on the result of the first, each with its own 32 words of the
    // 96.
    des_crypt(subkeys + words, out, out);
    return des_crypt(subkeys + 2 * words, out, out);
}

int des3_encrypt(const des3_context* context, const uint8_t in[8], uint8_t out[8])
{
    return des3_crypt(context->encryption, in, out);
}

int des3_decrypt(const des3_context* context, const uint8_t in[8], uint8_t out[8])
{
    return des3_crypt(context->decryption, in, out);
}
