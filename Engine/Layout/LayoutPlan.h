#pragma once

#include "Engine/Layout/LayoutDocument.h"

#include <memory>
#include <string>
#include <vector>

namespace engine
{

class SpriteFrame;

/// A layout that was read: its nodes by number, and how much its lengths grow on this screen.
struct LayoutPlan
{
    std::string name; ///< full path without extension
    LayoutDocument document;
    std::vector<const LayoutNode*> nodes; ///< in file order; number 1 comes first
    float scale = 1;

    /// Null, and one log line, for a missing or broken file.
    static std::shared_ptr<const LayoutPlan> load(const std::string& path, const std::string& name, bool adjust);

    /// A plan of that name which somebody still holds; null when there is none.
    static std::shared_ptr<const LayoutPlan> find(const std::string& name);

    /// What lengths are multiplied by: adjusted, the canvas fits into the design resolution.
    static float scaleFor(const Size& canvas, bool adjust);

    const LayoutNode* node(int number) const;
};

/// Who a member or handler of a layout belongs to. The numbers are known to those who copy layouts.
enum class LayoutTarget
{
    None = 0,
    Root = 1,
    Owner = 2
};

/// Splits "root.name"; the rest is the name to ask for.
LayoutTarget splitLayoutName(const std::string& text, std::string& name);

/// A frame by name, from its sheet when it isn't loaded yet, else a picture file. Null when there is none.
SpriteFrame* findLayoutPicture(const std::string& picture, const std::string& sheet);

}
