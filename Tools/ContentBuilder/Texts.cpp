/*
 * Gathers lines of keys and texts, then writes them as the game's table of strings. read() keeps
 * the texts as they stand but refuses straight quotation marks; write() relies on this, as quote()
 * escapes nothing. write() goes through the texts in the order of their keys, replaces a picture's
 * look at the start of a text with a file name, and has that file drawn.
 */
#include "Tools/ContentBuilder/Texts.h"

#include "Tools/ContentBuilder/FileTools.h"
#include "Tools/ContentBuilder/Json.h"
#include "Tools/ContentBuilder/Pictures.h"

#include <sstream>
#include <string_view>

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
        // The first separator ends the key, so a text can contain another: "a = b = c" gives the
        // text "b = c".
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

void Texts::write(const std::filesystem::path& app, const Pictures& pictures) const
{
    constexpr std::string_view tag = "[icon=";
    std::map<std::string, std::string> names; ///< of the pictures, by their looks
    std::string table;
    for (const auto& [key, text] : m_texts)
    {
        std::string words = text.text;
        const size_t end = words.find(']');
        if (words.starts_with(tag) && end != words.npos)
        {
            const std::string look = words.substr(tag.size(), end - tag.size());
            // The size is taken before the insertion, so names count from message-0.png. Texts
            // with equal looks share one picture.
            const auto [name, isNew] = names.try_emplace(look, "message-" + std::to_string(names.size()) + ".png");
            if (isNew)
                pictures.writePicture(app / "images" / name->second, "120x120 " + look, text.place);
            // Comes before the insertion below, which would shift the positions. "[icon=emoji
            // 🧺]Full" becomes "[icon=message-0.png]Full".
            words.replace(tag.size(), look.size(), name->second);
            words.insert(0, "\x1b"); // as QMAlertWindow asks for it
        }
        table += quote(key) + " = " + quote(words) + ";\n";
    }
    writeFile(app / folder / "Localizable.strings", table);
    writeFile(app / folder / "InfoPlist.strings", "\"CFBundleDisplayName\" = \"Meadowrun\";\n");
}
