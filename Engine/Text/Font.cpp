#include "Engine/Text/Font.h"

#include "Engine/Files/Files.h"
#include "Engine/Platform/Device.h"
#include "Engine/Platform/Log.h"

#include <ft2build.h>
#include FT_FREETYPE_H

#include <cstdlib>
#include <filesystem>
#include <memory>
#include <sstream>

namespace engine
{
namespace
{
namespace fs = std::filesystem;

/// Free fonts in the place of those that the game names.
constexpr struct
{
    // Compared whole and case-sensitively with the part of the asked name before its first dash.
    const char* asked;
    const char* family;
} families[] = {{"GillSans", "NotoSans"},
                {"HelveticaNeue", "NotoSans"},
                {"Helvetica", "NotoSans"},
                {"Arial", "NotoSans"},
                {"ProximaNovaSoft", "NotoSansDisplay"},
                {"Futura", "NotoSansDisplay"},
                {"Noteworthy", "NotoSansDisplay"},
                {"Marker Felt", "NotoSansDisplay"},
                {"Georgia", "NotoSerif"}};

constexpr const char* standardFamily = "NotoSans";

/// Asked in this order for a character that the font itself lacks.
constexpr const char* standIns[] = {"NotoSans", "Roboto", "NotoSansCJK", "NotoSansThai", "NotoSansArabic",
                                    "NotoNaskhArabic", "NotoSansSymbols2", "NotoSansSymbols", "DejaVuSans",
                                    // The game speaks none of these, but players have names in them.
                                    "NotoSansHebrew", "NotoSansDevanagari", "NotoSansBengali", "NotoSansTamil",
                                    "NotoSansTelugu", "NotoSansGeorgian", "NotoSansArmenian", "NotoSansKhmer",
                                    "NotoSansLao", "NotoSansMyanmar"};

/// Paths of the installed fonts by file name without its ending.
const std::unordered_map<std::string, std::string>& installedFonts()
{
    // The folders are walked once, at the first lookup. A font installed while the program runs
    // isn't seen.
    static const auto& fonts = *[]
    {
        auto* found = new std::unordered_map<std::string, std::string>;
        const char* shared = std::getenv("XDG_DATA_DIRS");
        // Unset and empty both mean the two standard folders.
        std::istringstream folders(shared && *shared ? shared : "/usr/local/share:/usr/share");
        std::vector<fs::path> roots = {"/system/fonts"};
        for (std::string folder; std::getline(folders, folder, ':');)
            roots.push_back(fs::path(folder) / "fonts");
        if (const char* home = std::getenv("HOME"))
            roots.push_back(fs::path(home) / ".local/share/fonts");

        std::error_code error;
        // emplace keeps the first path found for a stem, so earlier roots win over later ones. An
        // error, such as a missing folder, ends the walk of that root only: constructing the next
        // iterator sets the code anew.
        for (const fs::path& root : roots)
            for (fs::recursive_directory_iterator file(root, error), end; !error && file != end; file.increment(error))
                found->emplace(file->path().stem(), file->path());
        return found;
    }();
    return fonts;
}

// Gives "" when no installed file has exactly this stem.
std::string installedPath(const std::string& stem)
{
    const auto found = installedFonts().find(stem);
    return found == installedFonts().end() ? "" : found->second;
}

/// The family in the asked style, or in the nearest one that is installed.
std::string styledPath(const std::string& family, bool bold, bool italic)
{
    // For bold and italic the order is -BoldItalic, -Bold, -Italic, -Regular, -VF, then the bare
    // family. The "" entries are styles that weren't asked for, and the loop skips them.
    const char* const styles[] = {bold && italic ? "-BoldItalic" : "", bold ? "-Bold" : "", italic ? "-Italic" : "",
                                  "-Regular", "-VF"};
    for (const char* style : styles)
        if (const std::string path = *style ? installedPath(family + style) : ""; !path.empty())
            return path;
    return installedPath(family);
}

bool contains(const std::string& name, const char* word)
{
    return name.find(word) != std::string::npos;
}

// Tries the game's own files first, then an installed font of the same stem, then the replacement
// for the family, and last the standard family. The result is "" if even that isn't installed.
std::string pathOf(const std::string& name, const std::string& stem, bool bold, bool italic)
{
    for (const std::string& shipped : {name, name + ".ttf"})
        if (!name.empty() && Files::exists(shipped))
            return Files::fullPath(shipped);
    if (const std::string installed = installedPath(stem); !installed.empty())
        return installed;
    // "GillSans-Bold" gives "GillSans", which maps to NotoSans, and styledPath then looks for
    // "NotoSans-Bold". Without a dash the whole stem is the family.
    const std::string family = stem.substr(0, stem.find('-'));
    for (const auto& known : families)
        if (family == known.asked)
            return styledPath(known.family, bold, italic);
    return styledPath(standardFamily, bold, italic);
}

/// Collections hold one face for each way to write Chinese characters.
int faceIndex(const std::string& path)
{
    if (!path.ends_with(".ttc"))
        return 0;
    const std::string language = getCurrentLanguage();
    return language == "ja" ? 0 : language == "ko" ? 1 : language == "tw" ? 3 : 2;
}

/// Null for an empty path and, with a log line, for what is no font. Each file is opened once.
FT_Face openFace(const std::string& path)
{
    if (path.empty())
        return nullptr;
    static FT_Library library = []
    {
        FT_Library fresh = nullptr;
        FT_Init_FreeType(&fresh);
        return fresh;
    }();
    static auto& faces = *new std::unordered_map<std::string, FT_Face>;
    const auto [entry, isNew] = faces.try_emplace(path, nullptr);
    // The entry exists before the file is opened, so a failure is remembered as null and logged
    // once. Faces with no units per em are refused because the Font constructor divides by that
    // number.
    if (isNew && (FT_New_Face(library, path.c_str(), faceIndex(path), &entry->second) || !entry->second->units_per_EM))
    {
        logLine(LogLevel::Error, "Text", "can't read the font %s", path.c_str());
        entry->second = nullptr;
    }
    return entry->second;
}
}

Font& Font::named(const std::string& name)
{
    static auto& fonts = *new std::unordered_map<std::string, std::unique_ptr<Font>>;
    // The key is the name as written: "A" and "A.ttf" make two Font objects, which still share the
    // faces that openFace has opened.
    std::unique_ptr<Font>& font = fonts[name];
    if (!font)
        font.reset(new Font(name));
    return *font;
}

Font::Font(const std::string& name)
{
    const std::string file = fs::path(name).filename();
    const bool hasEnding = file.ends_with(".ttf") || file.ends_with(".otf") || file.ends_with(".ttc");
    // Each of the three endings is four characters long.
    const std::string stem = hasEnding ? file.substr(0, file.size() - 4) : file;
    const bool bold = contains(stem, "Bold") || contains(stem, "bold");
    const bool italic = contains(stem, "Italic") || contains(stem, "Oblique");

    // Filled from the back, since faceFor takes the next path with pop_back. Fonts that aren't
    // installed go in as "", for which openFace gives null.
    for (size_t i = std::size(standIns); i-- > 0;)
        m_standIns.push_back(styledPath(standIns[i], bold, false));
    if (FT_Face face = openFace(pathOf(name, stem, bold, italic)))
        m_faces.push_back(face);

    FT_Face face = faceFor(' ');
    if (!face)
    {
        logLine(LogLevel::Error, "Text", "there is no font for %s", name.c_str());
        return;
    }
    const float em = face->units_per_EM;
    m_ascent = static_cast<float>(face->ascender) / em;
    // The descender is negative below the baseline, so subtracting it adds its depth. With 1000
    // units per em, 900 and -300 give an ascent of 0.9 and a line height of 1.2.
    m_lineHeight = static_cast<float>(face->ascender - face->descender) / em;
}

bool Font::has(char32_t character)
{
    FT_Face face = faceFor(character);
    // faceFor also returns a face when no font has the character, so the glyph has to be looked up
    // again.
    return face && FT_Get_Char_Index(face, character);
}

FT_Face Font::faceFor(char32_t character)
{
    const auto known = m_faceOfCharacter.find(character);
    if (known != m_faceOfCharacter.end())
        return known->second;

    FT_Face found = nullptr;
    for (size_t i = 0; !found; ++i)
    {
        // Opens queued files only until there is a face at index i. Paths that give no face are
        // dropped from the queue for good.
        while (i >= m_faces.size() && !m_standIns.empty())
        {
            const std::string path = std::move(m_standIns.back());
            m_standIns.pop_back();
            if (FT_Face face = openFace(path))
                m_faces.push_back(face);
        }
        if (i >= m_faces.size())
            break;
        if (FT_Get_Char_Index(m_faces[i], character))
            found = m_faces[i];
    }
    // No font has the character: the first face will draw its sign for missing glyphs. The answer
    // is remembered too, so the search isn't repeated.
    if (!found && !m_faces.empty())
        found = m_faces.front();
    return m_faceOfCharacter[character] = found;
}

}
