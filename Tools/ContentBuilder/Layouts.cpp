#include "Tools/ContentBuilder/Layouts.h"

#include "Tools/ContentBuilder/FileTools.h"
#include "Tools/ContentBuilder/LayoutSketch.h"
#include "Tools/LayoutCompiler/LayoutSource.h"

namespace fs = std::filesystem;

namespace
{
constexpr float pointsPerUnit = 2; ///< of the design that older panels and layouts with a canvas are drawn for

/// Looks for pictures at every depth: nodes name them, and so do the keys of their sequences.
class PictureCheck
{
public:
    PictureCheck(const Pictures& pictures, const std::set<std::string>& ownFrames)
        : m_pictures(pictures), m_ownFrames(ownFrames)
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
            if (key != "picture" && key != "selectedPicture" && key != "disabledPicture")
                check(member);
            else if (member.isText())
                checkName(member);
            else
                for (const Json& moment : member.items())
                    checkName(moment.items().at(1));
        }
    }

private:
    void checkName(const Json& name) const
    {
        if (!m_pictures.has(name.toText()) && !m_ownFrames.contains(name.toText()))
            name.fail("there is no picture \"" + name.toText() + "\"");
    }

    const Pictures& m_pictures;
    const std::set<std::string>& m_ownFrames;
};
}

void Layouts::compile(const fs::path& source, const fs::path& folder, const fs::path& name,
                      const std::set<std::string>& ownFrames) const
{
    compile(Json::read(source), folder, name, ownFrames);
}

void Layouts::compile(const Json& layout, const fs::path& folder, const fs::path& name,
                      const std::set<std::string>& ownFrames) const
{
    PictureCheck(m_pictures, ownFrames).check(layout);

    const bool isPanel = name.extension() == ".ccb";
    const float scale = isPanel || layout.has("canvas") ? pointsPerUnit : 1;
    fs::path sheet = name;
    sheet.replace_extension(".look.plist");
    const LayoutSketch sketch(layout, sheet.string(), scale, isPanel ? 1 : scale);
    if (!sketch.getPictures().empty())
        m_pictures.writeSheet(folder / sheet, sketch.getPictures());

    std::string compiled;
    std::string problem;
    if (!(isPanel ? compilePanel : compileLayout)(sketch.getLayout().write(), compiled, problem))
        throw ContentProblem(layout.getFile() + ": " + problem);
    writeFile(folder / name, compiled);
}
