#pragma once

#include <string>
#include <unordered_map>
#include <vector>

struct FT_FaceRec_;

namespace engine
{

/// A font of the game, with the fonts that stand in for the characters it lacks. Lengths are parts of the font size.
class Font
{
public:
    /// A file name, with or without its ending, a full path, or "". Unknown names give the standard font.
    static Font& named(const std::string& name);

    /// The first face that has the character, else the font's own. Null only when the machine has no font at all.
    FT_FaceRec_* faceFor(char32_t character);

    /// Whether any of its fonts has the character.
    bool has(char32_t character);

    float getAscent() const { return m_ascent; }
    float getLineHeight() const { return m_lineHeight; }

private:
    explicit Font(const std::string& name);

    std::vector<std::string> m_standIns; ///< files not opened yet, the next one last
    std::vector<FT_FaceRec_*> m_faces;
    std::unordered_map<char32_t, FT_FaceRec_*> m_faceOfCharacter;
    float m_ascent = 1;
    float m_lineHeight = 1.25f;
};

}
