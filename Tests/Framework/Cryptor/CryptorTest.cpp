#include "Framework/Cryptor/Aes.h"
#include "Framework/Cryptor/CAesDecryptor.h"
#include "Framework/Cryptor/CAesEncryptor.h"
#include "Framework/Cryptor/CDesDecryptor.h"
#include "Framework/Cryptor/CDesEncryptor.h"
#include "Framework/Cryptor/CXXTeaDecryptor.h"
#include "Framework/Cryptor/CXXTeaEncryptor.h"
#include "Framework/Cryptor/Des.h"
#include "Framework/Cryptor/SHA256.h"

#include <gtest/gtest.h>

#include <cstring>
#include <numeric>

using namespace Zentik;

namespace
{
using Bytes = std::vector<uint8_t>;

Bytes fromHex(const std::string& digits)
{
    Bytes bytes;
    for (size_t i = 0; i < digits.size(); i += 2)
        bytes.push_back(static_cast<uint8_t>(std::stoi(digits.substr(i, 2), nullptr, 16)));
    return bytes;
}

Bytes fromText(const std::string& text)
{
    return {text.begin(), text.end()};
}

template <class C> Bytes resultOf(const C& cipher)
{
    const uint8_t* const data = cipher.getProcessedBuffData();
    return data ? Bytes(data, data + cipher.getProcessedBuffSize()) : Bytes();
}

template <class C> Bytes run(const std::string& key, const Bytes& bytes)
{
    C cipher;
    cipher.setKey(key);
    return cipher.processBuffer(bytes.data(), bytes.size()) ? resultOf(cipher) : Bytes();
}

const Bytes ascending = []
{
    Bytes bytes(32);
    std::iota(bytes.begin(), bytes.end(), 0);
    return bytes;
}();

const std::string key128(ascending.begin(), ascending.begin() + 16);
}

TEST(Des, MatchesPublishedBlocks)
{
    const struct
    {
        const char* key;
        const char* plain;
        const char* enciphered;
    } cases[] = {
        {"133457799BBCDFF1", "0123456789ABCDEF", "85E813540F0AB405"},
        {"0000000000000000", "0000000000000000", "8CA64DE9C1B123A7"},
        {"FFFFFFFFFFFFFFFF", "FFFFFFFFFFFFFFFF", "7359B2163E4EDC58"},
    };
    for (const auto& each : cases)
    {
        des_context context;
        des_set_key(&context, fromHex(each.key).data());
        Bytes block = fromHex(each.plain);
        des_encrypt(&context, block.data(), block.data());
        EXPECT_EQ(block, fromHex(each.enciphered));
        des_decrypt(&context, block.data(), block.data());
        EXPECT_EQ(block, fromHex(each.plain));
    }
}

TEST(Des, TripleMatchesPublishedBlocks)
{
    const Bytes keys = fromHex("0123456789ABCDEF23456789ABCDEF01456789ABCDEF0123");
    des3_context three;
    des3_set_3keys(&three, &keys[0], &keys[8], &keys[16]);
    Bytes block = fromText("The qufc");
    des3_encrypt(&three, block.data(), block.data());
    EXPECT_EQ(block, fromHex("A826FD8CE53B855F"));
    des3_decrypt(&three, block.data(), block.data());
    EXPECT_EQ(block, fromText("The qufc"));

    // With one key for all it is plain DES.
    des3_context two;
    des_context one;
    des3_set_2keys(&two, &keys[0], &keys[0]);
    des_set_key(&one, &keys[0]);
    Bytes other = block;
    des3_encrypt(&two, block.data(), block.data());
    des_encrypt(&one, other.data(), other.data());
    EXPECT_EQ(block, other);
}

TEST(DesCryptor, WritesLengthAndBlocks)
{
    // The key was refused, so it is all zero. Stored values depend on it.
    const std::string refused = "0123456789abcdef";
    const Bytes frame = fromHex("0500000000000000168df873da24d9e0");
    EXPECT_EQ(run<CDesEncryptor>(refused, fromText("token")), frame);
    EXPECT_EQ(run<CDesDecryptor>(refused, frame), fromText("token"));
    EXPECT_EQ(run<CDesEncryptor>(std::string(8, '\0'), fromText("token")), frame);

    for (const size_t length : {1, 8, 13, 16, 1000})
    {
        const Bytes plain(length, 'x');
        const Bytes enciphered = run<CDesEncryptor>("farmfarm", plain);
        EXPECT_EQ(enciphered.size(), 8 + (length + 7) / 8 * 8);
        EXPECT_EQ(run<CDesDecryptor>("farmfarm", enciphered), plain);
    }
}

TEST(DesCryptor, RefusesBrokenFrames)
{
    CDesEncryptor encryptor;
    EXPECT_FALSE(encryptor.setKey("1234567"));
    EXPECT_FALSE(encryptor.setKey("123456789"));
    EXPECT_FALSE(encryptor.processString(""));
    EXPECT_FALSE(encryptor.processBuffer(nullptr, 8));

    const struct
    {
        const char* frame;
        bool result;
    } cases[] = {
        {"", false},
        {"0500000000", false},                                      // cut in the length
        {"050000000000000011223344", false},                        // cut in a block
        {"0900000000000000168df873da24d9e0", false},                // too long for one block
        {"ffffffffffffffff168df873da24d9e0", false},                // far too long
        {"0000000000000000", true},                                 // nothing
        {"0500000000000000168df873da24d9e01122334455667788", true}, // more than it needs
    };
    for (const auto& each : cases)
    {
        const Bytes frame = fromHex(each.frame);
        CDesDecryptor decryptor;
        EXPECT_EQ(decryptor.processBuffer(frame.data(), frame.size()), each.result) << each.frame;
    }
    CDesDecryptor decryptor;
    const Bytes nothing(8);
    ASSERT_TRUE(decryptor.processBuffer(nothing.data(), nothing.size()));
    EXPECT_EQ(decryptor.getProcessedBuffData(), nullptr);
}

TEST(Aes, MatchesPublishedBlocks)
{
    const Bytes plain = fromHex("00112233445566778899AABBCCDDEEFF");
    const struct
    {
        size_t keyLength;
        const char* enciphered;
    } cases[] = {
        {16, "69C4E0D86A7B0430D8CDB78070B4C55A"},
        {24, "DDA97CA4864CDFE06EAF70A0EC0D7191"},
        {32, "8EA2B7CA516745BFEAFC49904B496089"},
    };
    for (const auto& each : cases)
    {
        OAES_CTX* context = oaes_alloc();
        oaes_set_option(context, OAES_OPTION_ECB, nullptr);
        EXPECT_EQ(oaes_key_import_data(context, ascending.data(), each.keyLength), OAES_RET_SUCCESS);
        Bytes container(48);
        size_t size = container.size();
        EXPECT_EQ(oaes_encrypt(context, plain.data(), plain.size(), container.data(), &size), OAES_RET_SUCCESS);
        EXPECT_EQ(size, 48u);
        EXPECT_EQ(container[8], 0) << "no padding";
        EXPECT_EQ(Bytes(container.begin() + 32, container.end()), fromHex(each.enciphered));
        oaes_free(&context);
        EXPECT_EQ(context, nullptr);
    }
}

TEST(AesCryptor, ReadsContainersOfOthers)
{
    const Bytes container = fromHex("72616e646f6d02000172616e646f6d37101112131415161718191a1b1c1d1e1f"
                                    "b1c82047e9d34b919cbcc439d34f78042bf48f94a66bd987ce4aed6f6a69a9ca");
    EXPECT_EQ(run<CAesDecryptor>(key128, container), fromText("Seven cows and a windmill"));

    const struct
    {
        size_t place;
        uint8_t value;
    } broken[] = {{6, 0}, {6, 3}, {7, 1}, {8, 2}, {63, 0}};
    for (const auto& each : broken)
    {
        Bytes changed = container;
        changed[each.place] = each.value;
        EXPECT_EQ(run<CAesDecryptor>(key128, changed), Bytes()) << each.place;
    }
    for (const size_t length : {0, 15, 16, 31, 32, 48, 63})
        EXPECT_EQ(run<CAesDecryptor>(key128, Bytes(container.begin(), container.begin() + length)), Bytes()) << length;
    EXPECT_EQ(run<CAesDecryptor>("no key", container), Bytes());
}

TEST(AesCryptor, ChainsFromOneContainerToTheNext)
{
    CAesEncryptor encryptor;
    EXPECT_FALSE(encryptor.processString("no key yet"));
    EXPECT_FALSE(encryptor.setKey(std::string(20, 'k')));
    ASSERT_TRUE(encryptor.setKey(key128));
    Bytes last;
    for (const size_t length : {1, 15, 16, 17, 1000})
    {
        const Bytes plain(length, 'x');
        ASSERT_TRUE(encryptor.processBuffer(plain.data(), plain.size()));
        const Bytes container = resultOf(encryptor);
        EXPECT_EQ(container.size(), 32 + (length + 15) / 16 * 16);
        EXPECT_EQ(run<CAesDecryptor>(key128, container), plain);
        const Bytes vector(container.begin() + 16, container.begin() + 32);
        if (!last.empty())
            EXPECT_EQ(vector, last);
        last.assign(container.end() - 16, container.end());
    }
}

TEST(Aes, DrawsNewBytesEachTime)
{
    Bytes vectors[2];
    for (Bytes& vector : vectors)
    {
        CAesEncryptor encryptor;
        encryptor.setKey(key128);
        encryptor.processString("x");
        vector = resultOf(encryptor);
    }
    EXPECT_NE(vectors[0], vectors[1]);
}

TEST(Aes, CarriesKeysInBlobs)
{
    OAES_CTX* context = oaes_alloc();
    size_t size = 0;
    EXPECT_EQ(oaes_key_export(context, nullptr, &size), OAES_RET_NOKEY);
    ASSERT_EQ(oaes_key_gen_192(context), OAES_RET_SUCCESS);
    ASSERT_EQ(oaes_key_export(context, nullptr, &size), OAES_RET_SUCCESS);
    ASSERT_EQ(size, 40u);
    Bytes blob(size);
    EXPECT_EQ(oaes_key_export(context, blob.data(), &size), OAES_RET_SUCCESS);
    EXPECT_EQ(Bytes(blob.begin(), blob.begin() + 16), fromHex("4f414553010100180000000000000000"));
    size = 24;
    Bytes key(size);
    EXPECT_EQ(oaes_key_export_data(context, key.data(), &size), OAES_RET_SUCCESS);
    EXPECT_EQ(Bytes(blob.begin() + 16, blob.end()), key);
    size = 23;
    EXPECT_EQ(oaes_key_export_data(context, key.data(), &size), OAES_RET_BUF);

    EXPECT_EQ(oaes_key_import(context, blob.data(), 40), OAES_RET_SUCCESS);
    EXPECT_EQ(oaes_key_import(context, blob.data(), 39), OAES_RET_ARG3);
    blob[7] = 16;
    EXPECT_EQ(oaes_key_import(context, blob.data(), 40), OAES_RET_ARG3);
    blob[7] = 17;
    EXPECT_EQ(oaes_key_import(context, blob.data(), 40), OAES_RET_HEADER);
    oaes_free(&context);
}

TEST(Aes, WritesBase64AndHexadecimal)
{
    char text[80];
    size_t size = sizeof(text);
    EXPECT_EQ(oaes_base64_encode(ascending.data(), 2, text, &size), OAES_RET_SUCCESS);
    EXPECT_STREQ(text, "AAE=");
    EXPECT_EQ(size, 4u);
    EXPECT_EQ(oaes_base64_encode(ascending.data(), 2, nullptr, &size), OAES_RET_SUCCESS);
    EXPECT_EQ(size, 5u);
    size = 4;
    EXPECT_EQ(oaes_base64_encode(ascending.data(), 2, text, &size), OAES_RET_UNKNOWN);

    uint8_t bytes[3];
    size = sizeof(bytes);
    EXPECT_EQ(oaes_base64_decode("AAE=", 4, bytes, &size), OAES_RET_SUCCESS);
    EXPECT_EQ(Bytes(bytes, bytes + size), Bytes(ascending.begin(), ascending.begin() + 2));

    EXPECT_EQ(oaes_sprintf(nullptr, &size, ascending.data(), 17), OAES_RET_SUCCESS);
    EXPECT_EQ(size, 53u);
    EXPECT_EQ(oaes_sprintf(text, &size, ascending.data(), 17), OAES_RET_SUCCESS);
    EXPECT_STREQ(text, "00 01 02 03 04 05 06 07 08 09 0a 0b 0c 0d 0e 0f \n10 ");
}

TEST(XXTeaCryptor, MatchesKnownBuffers)
{
    const struct
    {
        const char* key;
        const char* plain;
        const char* enciphered;
    } cases[] = {
        {"key", "hello", "6e3cff4b67f75e4c6bd3c86e"},
        {"0123456789abcdef and more", "The barn is full", "846afb9bef6edc8c62e4a9ba4cf67e8550da2004"},
    };
    for (const auto& each : cases)
    {
        EXPECT_EQ(run<CXXTeaEncryptor>(each.key, fromText(each.plain)), fromHex(each.enciphered));
        EXPECT_EQ(run<CXXTeaDecryptor>(each.key, fromHex(each.enciphered)), fromText(each.plain));
        EXPECT_EQ(run<CXXTeaDecryptor>("another", fromHex(each.enciphered)), Bytes());
        for (const size_t length : {0, 4, 8, 11})
            EXPECT_EQ(run<CXXTeaDecryptor>(each.key, fromHex(std::string(each.enciphered, 2 * length))), Bytes());
    }
}

TEST(Sha256, MatchesPublishedDigests)
{
    EXPECT_EQ(sha256(""), "e3b0c44298fc1c149afbf4c8996fb92427ae41e4649b934ca495991b7852b855");
    EXPECT_EQ(sha256("abcdbcdecdefdefgefghfghighijhijkijkljklmklmnlmnomnopnopq"),
              "248d6a61d20638b8e5c026930c3e6039a33ce45964ff2167f6ecedd419db06c1");

    class SHA256 hash;
    for (const char c : {'a', 'b', 'c'})
        hash.update(reinterpret_cast<const unsigned char*>(&c), 1);
    Bytes digest(32);
    hash.final(digest.data());
    EXPECT_EQ(digest, fromHex("ba7816bf8f01cfea414140de5dae2223b00361a396177a9cb410ff61f20015ad"));
}
