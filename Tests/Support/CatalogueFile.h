/*
 * Makes and reads catalogue files in memory for tests. One function compresses a text, puts its
 * uncompressed size in front and enciphers both together behind a plain mark; the other undoes
 * this. Reading skips the mark without checking it and takes only the default key.
 */
#pragma once

#include "Framework/Cryptor/CXXTeaDecryptor.h"
#include "Framework/Cryptor/CXXTeaEncryptor.h"
#include "Library/Files/CCompressUtil.h"

#include <cstdint>
#include <cstring>
#include <string>

// The form in which servers send the catalogue and the stories: a mark, and behind it, enciphered, the length and the
// compressed text.

inline std::string encipher(const std::string& text, const char* key = CATALOGUE_KEY)
{
    std::string plain(4 + Zentik::CCompressUtil::CalczBound(static_cast<unsigned>(text.size())), '\0');
    // Goes in as the room behind the four bytes of the size and comes back as the number of
    // compressed bytes, by which the buffer is then cut.
    unsigned long length = plain.size() - 4;
    Zentik::CCompressUtil::Compress(plain.data() + 4, length, text.data(), text.size());
    plain.resize(4 + length);
    const auto size = static_cast<int32_t>(text.size());
    std::memcpy(plain.data(), &size, sizeof(size));
    Zentik::CXXTeaEncryptor cipher;
    cipher.setKey(key);
    cipher.processBuffer(plain.data(), plain.size());
    const int32_t mark = 1111;
    std::string file(reinterpret_cast<const char*>(&mark), sizeof(mark));
    file.append(reinterpret_cast<const char*>(cipher.getProcessedBuffData()), cipher.getProcessedBuffSize());
    return file;
}

/// Of a file that encipher has made.
inline std::string decipher(const std::string& file)
{
    Zentik::CXXTeaDecryptor cipher;
    cipher.setKey(CATALOGUE_KEY);
    cipher.processBuffer(file.data() + 4, file.size() - 4);
    int32_t size = 0;
    std::memcpy(&size, cipher.getProcessedBuffData(), sizeof(size));
    std::string text(static_cast<size_t>(size), '\0');
    // The stored size gives the room for the text, as compressed data alone doesn't tell it here.
    auto length = static_cast<unsigned long>(size);
    Zentik::CCompressUtil::UnCompress(text.data(), length, cipher.getProcessedBuffData() + 4,
                                      cipher.getProcessedBuffSize() - 4);
    return text;
}
