#pragma once

#include <filesystem>
#include <map>
#include <string>

class Pictures;

/// The texts that the player reads, from lines such as "barn_title = Barn". "\n" in a text begins a new line.
///
/// A question or message of QMAlertWindow can begin with the look of what it is about, and is shown beside it:
/// "barn_full = [icon=emoji 🧺]Your barn is full."
class Texts
{
public:
    /// Takes a feature's list over. A key given twice is refused, whatever lists it stands in.
    void read(const std::filesystem::path& list);

    /// Lays the texts into the table that the game reads, whatever language it is asked for, and draws their pictures.
    void write(const std::filesystem::path& app, const Pictures& pictures) const;

private:
    struct Text
    {
        std::string text;
        std::string place; ///< file and line
    };
    std::map<std::string, Text> m_texts;
};
