#include "Tools/ContentBuilder/FileTools.h"

#include "Tools/ContentBuilder/Json.h"

#include <fstream>
#include <iterator>

namespace fs = std::filesystem;

std::string readFile(const fs::path& file)
{
    std::ifstream stream(file, std::ios::binary);
    std::string bytes((std::istreambuf_iterator<char>(stream)), {});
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
    if (!stream.write(bytes.data(), static_cast<std::streamsize>(bytes.size())).flush())
        throw ContentProblem(file.string() + ": can't be written");
}
