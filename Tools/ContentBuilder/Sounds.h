#pragma once

#include <filesystem>
#include <map>
#include <string>

/// The sounds of the sample farm, each from a line of notes that several names may share:
///
///     button_click.mp3 panel_open.mp3 = pluck C6/60
///     levelup.mp3                     = bell C5/120 E5/120 G5/120 C6/500
///
/// An instrument, then each note's pitch and its length in milliseconds; "-" is a rest. What the instruments are is
/// told in Sounds.cpp.
class Sounds
{
public:
    /// Takes a feature's list over. A name given twice is refused, whatever lists it stands in.
    void read(const std::filesystem::path& list);

    void write(const std::filesystem::path& app) const;

private:
    struct Sound
    {
        std::string notes;
        std::string place; ///< file and line
    };
    std::map<std::string, Sound> m_sounds;
};
