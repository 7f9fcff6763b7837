/*
 * Reads a layout file into a plan and remembers by name the plans that are still in use. Loading
 * parses the file, works out the scale and numbers the nodes; the register holds weak pointers, so
 * it keeps no plan alive. The helpers at the end split member names and find pictures for the code
 * that builds and binds nodes.
 */
#include "Engine/Layout/LayoutPlan.h"

#include "Engine/Files/DamagedFiles.h"
#include "Engine/Files/Files.h"
#include "Engine/Layout/LayoutReader.h"
#include "Engine/Platform/Log.h"
#include "Engine/Render/Sprite.h"
#include "Engine/Render/SpriteFrame.h"
#include "Engine/Render/SpriteFrameCache.h"
#include "Engine/Scene/Director.h"

#include <algorithm>
#include <unordered_map>

namespace engine
{

namespace
{

using Plans = std::unordered_map<std::string, std::weak_ptr<const LayoutPlan>>;

Plans& livingPlans()
{
    // Never deleted, so it stays usable while other statics are destroyed at exit.
    static auto* const plans = new Plans;
    return *plans;
}

void number(const LayoutNode& node, std::vector<const LayoutNode*>& nodes)
{
    // A parent comes before its children, the order in which the reader counts nodes too. The
    // pointers lead into the plan's own document, whose tree must not change afterwards.
    nodes.push_back(&node);
    for (const LayoutNode& child : node.children)
        number(child, nodes);
}

}

std::shared_ptr<const LayoutPlan> LayoutPlan::load(const std::string& path, const std::string& name, bool adjust)
{
    std::string bytes;
    std::string problem = "can't be read";
    const auto plan = std::make_shared<LayoutPlan>();
    const bool isRead = Files::read(path, bytes);
    // A downloaded layout may be newer than the game.
    if (!isRead || !LayoutDocument::parse(bytes, plan->document, problem, LayoutDocument::Unknown::Skip))
    {
        // Only a file that was read can be damaged; a missing one is just logged.
        if (isRead)
            noteDamaged(path);
        logLine(LogLevel::Error, "Layout", "%s: %s", path.c_str(), problem.c_str());
        return nullptr;
    }
    plan->name = name;
    plan->scale = scaleFor(plan->document.canvas, adjust);
    number(plan->document.root, plan->nodes);

    Plans& plans = livingPlans();
    // Drops dead entries so that the table doesn't grow. An older plan of the same name lives on
    // with its holders, but find() now gives the new one.
    std::erase_if(plans, [](const Plans::value_type& entry) { return entry.second.expired(); });
    plans[name] = plan;
    return plan;
}

float LayoutPlan::scaleFor(const Size& canvas, bool adjust)
{
    if (!adjust)
        return LayoutReader::getResolutionScale();
    if (canvas.width <= 0 || canvas.height <= 0)
        return 1;
    const Size design = Director::instance()->getWindowSize();
    // The smaller ratio lets both sides fit: a 960 x 640 canvas in 1280 x 720 gives 1.33 and
    // 1.125, so 1.125.
    return std::min(design.width / canvas.width, design.height / canvas.height);
}

std::shared_ptr<const LayoutPlan> LayoutPlan::find(const std::string& name)
{
    const auto found = livingPlans().find(name);
    return found == livingPlans().end() ? nullptr : found->second.lock();
}

const LayoutNode* LayoutPlan::node(int number) const
{
    return number >= 1 && static_cast<size_t>(number) <= nodes.size() ? nodes[static_cast<size_t>(number) - 1]
                                                                      : nullptr;
}

LayoutTarget splitLayoutName(const std::string& text, std::string& name)
{
    constexpr std::string_view rootPrefix = "root.";
    if (text.empty())
        return LayoutTarget::None;
    const bool isRoot = text.starts_with(rootPrefix);
    // "root.title" gives Root and "title"; "title" alone gives Owner. An empty text leaves `name`
    // as it was.
    name = isRoot ? text.substr(rootPrefix.size()) : text;
    return isRoot ? LayoutTarget::Root : LayoutTarget::Owner;
}

SpriteFrame* findLayoutPicture(const std::string& picture, const std::string& sheet)
{
    if (picture.empty())
        return nullptr;
    SpriteFrameCache* const cache = SpriteFrameCache::instance();
    SpriteFrame* frame = cache->frame(picture);
    if (!frame && !sheet.empty())
    {
        cache->addFrames(sheet);
        frame = cache->frame(picture);
    }
    if (frame)
        return frame;

    // Made only for the frame that it gives of the picture file.
    const Sprite* const sprite = Sprite::create(picture);
    if (!sprite)
        logLine(LogLevel::Error, "Layout", "no picture %s", picture.c_str());
    return sprite ? sprite->getDisplayFrame() : nullptr;
}

}
