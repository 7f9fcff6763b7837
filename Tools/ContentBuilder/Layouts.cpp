/*
 * Compiles one layout into the file that the game loads. Picture names are checked on the layout
 * as it was written; then a LayoutSketch spells it out, its drawn pictures go into a sheet, and
 * the compiler for panels or layouts gets the result as text. If that compiler complains,
 * findFault leads its message back to a value in the source.
 */
#include "Tools/ContentBuilder/Layouts.h"

#include "Tools/ContentBuilder/FileTools.h"
#include "Tools/ContentBuilder/LayoutSketch.h"
#include "Tools/LayoutCompiler/LayoutSource.h"

#include <iomanip>
#include <sstream>

namespace fs = std::filesystem;

namespace
{
constexpr float pointsPerUnit = 2; ///< of the design that older panels and layouts with a canvas are drawn for

/// Looks for pictures at every depth: nodes name them, and so do the keys of their sequences.
class PictureCheck
{
public:
    // Keeps references, so the pictures and the set must outlive the check.
    PictureCheck(const Pictures& pictures, const std::set<std::string>& ownFrames, bool isPanel)
        : m_pictures(pictures), m_ownFrames(ownFrames), m_isPanel(isPanel)
    {
    }

    void check(const Json& value) const
    {
        if (value.isList())
            for (const Json& item : value.items())
                check(item);
        if (!value.isObject())
            return;
        for (const auto& [key, member] : value.members())
        {
            // A picture is either one name or a list of pairs with the name second: of [[0,
            // "a.png"], [1, "b.png"]] both names are checked.
            if (key != "picture" && key != "selectedPicture" && key != "disabledPicture")
                check(member);
            else if (member.isText())
                checkName(member);
            else
                for (const Json& moment : member.items())
                    checkName(moment.pair()[1]);
        }
        // Older panels look for a picture without a sheet among the files alone.
        if (m_isPanel && value.has("picture") && !value.has("sheet") &&
            !m_pictures.hasFile(value.at("picture").toText()))
            value.fail("\"" + value.at("picture").toText() + "\" lies in a sheet, which must be named");
    }

private:
    void checkName(const Json& name) const
    {
        if (!m_pictures.has(name.toText()) && !m_ownFrames.contains(name.toText()))
            name.fail("there is no picture \"" + name.toText() + "\"");
    }

    const Pictures& m_pictures;
    const std::set<std::string>& m_ownFrames;
    const bool m_isPanel;
};

/// The nearest value with a line. The compilers tell the way to what is wrong: "children" 2: "size" must be a list
/// of 2.
const Json& findFault(const Json& layout, const std::string& problem)
{
    // For the message above, the way goes from the root to "children", to its item 2, counted from
    // 0, and to "size", where it ends because a list has no keys. Values without a file, such as
    // those the sketch made, are passed through but not returned.
    const Json* value = &layout.at("root");
    const Json* found = value;
    std::istringstream way(problem);
    for (std::string key; value->isObject() && way >> std::quoted(key) && value->has(key);)
    {
        value = &value->at(key);
        size_t index = 0;
        char colon = 0;
        if (value->isList() && way >> index >> colon && index < value->items().size())
            value = &value->items()[index];
        if (!value->getFile().empty())
            found = value;
    }
    return *found;
}
}

void Layouts::compile(const fs::path& source, const fs::path& folder, const fs::path& name,
                      const std::set<std::string>& ownFrames) const
{
    if (name.extension() != ".ccbi" && name.extension() != ".ccb")
        throw ContentProblem(source.string() + ": a layout is called x.ccbi.json, or x.ccb.json");
    compile(Json::read(source), folder, name, ownFrames);
}

void Layouts::compile(const Json& layout, const fs::path& folder, const fs::path& name,
                      const std::set<std::string>& ownFrames) const
{
    const bool isPanel = name.extension() == ".ccb";
    // Before the sketch, whose own picture names lie in a sheet that is not written yet.
    PictureCheck(m_pictures, ownFrames, isPanel).check(layout);

    const float scale = isPanel || layout.has("canvas") ? pointsPerUnit : 1;
    fs::path sheet = name;
    sheet.replace_extension(".look.plist");
    // "barn.ccbi" gets the sheet "barn.look.plist". A panel has 2 points per unit but a font scale
    // of 1, and no nine-slices.
    const LayoutSketch sketch(layout, sheet.string(), scale, isPanel ? 1 : scale, !isPanel);
    if (!sketch.getPictures().empty())
        m_pictures.writeSheet(folder / sheet, sketch.getPictures());

    std::string compiled;
    std::string problem;
    // fail throws, so a layout that does not compile is not written.
    if (!(isPanel ? compilePanel : compileLayout)(sketch.getLayout().write(), compiled, problem))
        findFault(sketch.getLayout(), problem).fail(problem);
    writeFile(folder / name, compiled);
}
