#pragma once

#include <cstdint>

/// The keys of DES in both directions. All zero is the all-zero key.
struct des_context
{
    uint32_t encryption[32];
    uint32_t decryption[32];
};

/// The same of triple DES.
struct des3_context
{
    uint32_t encryption[96];
    uint32_t decryption[96];
};

/// DES and triple DES on single blocks of eight bytes. All give 0. The game enciphers with plain DES only.
int des_main_ks(uint32_t subkeys[32], const uint8_t key[8]);
int des_set_key(des_context* context, const uint8_t key[8]);
int des_crypt(const uint32_t subkeys[32], const uint8_t in[8], uint8_t out[8]);
int des_encrypt(const des_context* context, const uint8_t in[8], uint8_t out[8]);
int des_decrypt(const des_context* context, const uint8_t in[8], uint8_t out[8]);

int des3_set_2keys(des3_context* context, const uint8_t key1[8], const uint8_t key2[8]);
int des3_set_3keys(des3_context* context, const uint8_t key1[8], const uint8_t key2[8], const uint8_t key3[8]);
int des3_crypt(const uint32_t subkeys[96], const uint8_t in[8], uint8_t out[8]);
int des3_encrypt(const des3_context* context, const uint8_t in[8], uint8_t out[8]);
int des3_decrypt(const des3_context* context, const uint8_t in[8], uint8_t out[8]);
