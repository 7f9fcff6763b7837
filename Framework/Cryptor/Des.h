#pragma once

#include <cstdint>

/// The keys of DES in both directions. All zero is the all-zero key.
struct des_context
{
    unsigned long encryption[32];
    unsigned long decryption[32];
};

/// The same of triple DES.
struct des3_context
{
    unsigned long encryption[96];
    unsigned long decryption[96];
};

/// DES and triple DES on single blocks of eight bytes. All give 0.
int des_main_ks(unsigned long subkeys[32], const uint8_t key[8]);
int des_set_key(des_context* context, const uint8_t key[8]);
int des_crypt(const unsigned long subkeys[32], const uint8_t in[8], uint8_t out[8]);
int des_encrypt(const des_context* context, const uint8_t in[8], uint8_t out[8]);
int des_decrypt(const des_context* context, const uint8_t in[8], uint8_t out[8]);

int des3_set_2keys(des3_context* context, const uint8_t key1[8], const uint8_t key2[8]);
int des3_set_3keys(des3_context* context, const uint8_t key1[8], const uint8_t key2[8], const uint8_t key3[8]);
int des3_crypt(const unsigned long subkeys[96], const uint8_t in[8], uint8_t out[8]);
int des3_encrypt(const des3_context* context, const uint8_t in[8], uint8_t out[8]);
int des3_decrypt(const des3_context* context, const uint8_t in[8], uint8_t out[8]);
