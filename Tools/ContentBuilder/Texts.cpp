#include "Tools/ContentBuilder/Texts.h"

#include "Tools/ContentBuilder/FileTools.h"
#include "Tools/ContentBuilder/Json.h"

#include <sstream>

namespace
{
/// The game has texts in one language so far.
constexpr const char* folder = "loc/zh-Hans.lproj";

std::string quote(const std::string& text)
{
    return '"' + text + '"';
}
}

void Texts::read(const std::filesystem::path& list)
{
    std::istringstream lines(readFile(list));
    std::string line;
    for (int number = 1; std::getline(lines, line); ++number)
    {
        if (line.empty() || line[0] == '#')
            continue;
        const std::string place = list.string() + ":" + std::to_string(number);
        const std::string separator = " = ";
        const size_t end = line.find(separator);
        if (end == line.npos)
            throw ContentProblem(place + ": a line looks like \"key = text\"");
        if (line.find('"') != line.npos)
            throw ContentProblem(place + ": the game's tables have no quotation marks such as \", only “ and ”");
        const auto [text, isNew] =
            m_texts.try_emplace(line.substr(0, end), Text{line.substr(end + separator.size()), place});
        if (!isNew)
            throw ContentProblem(place + ": " + text->first + " is given already in " + text->second.place);
    }
}

void Texts::write(const std::filesystem::path& app) const
{
    std::string table;
    for (const auto& [key, text] : m_texts)
        table += quote(key) + " = " + quote(text.text) + ";\n";
    writeFile(app / folder / "Localizable.strings", table);
    writeFile(app / folder / "InfoPlist.strings", "\"CFBundleDisplayName\" = \"Meadowrun\";\n");
}
