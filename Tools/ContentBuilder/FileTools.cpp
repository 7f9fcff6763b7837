/*
 * Reads and writes whole files as byte strings, and turns bytes into a digest in text form.
 * Failures to read or write become a ContentProblem that begins with the file's path.
 */
#include "Tools/ContentBuilder/FileTools.h"

#include "Tools/ContentBuilder/Json.h"

#include <openssl/evp.h>

#include <fstream>
#include <iterator>

namespace fs = std::filesystem;

std::string readFile(const fs::path& file)
{
    std::ifstream stream(file, std::ios::binary);
    std::string bytes((std::istreambuf_iterator<char>(stream)), {});
    // An empty file is fine and gives an empty string. A folder may open like a file on some
    // systems, hence the second test.
    if (!stream || !fs::is_regular_file(file))
        throw ContentProblem(file.string() + ": can't be read");
    return bytes;
}

void writeFile(const fs::path& file, const std::string& bytes)
{
    fs::create_directories(file.parent_path());
    if (fs::exists(file))
        throw ContentProblem(file.string() + ": two sources make this file");
    std::ofstream stream(file, std::ios::binary);
    // Flushed before the test, since a full disk may show only then.
    if (!stream.write(bytes.data(), static_cast<std::streamsize>(bytes.size())).flush())
        throw ContentProblem(file.string() + ": can't be written");
}

std::string digestOf(const std::string& bytes)
{
    unsigned char digest[EVP_MAX_MD_SIZE];
    unsigned length = 0;
    EVP_Digest(bytes.data(), bytes.size(), digest, &length, EVP_md5(), nullptr);
    std::string text;
    for (unsigned i = 0; i < length; ++i)
    {
        // The high half comes first and zeros are kept: a byte of 10 gives "0a".
        text += "0123456789abcdef"[digest[i] >> 4];
        text += "0123456789abcdef"[digest[i] & 15];
    }
    return text;
}
