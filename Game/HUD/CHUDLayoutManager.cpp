/*
 * Keeps icons sorted by order and turns their place in that list into cells of a grid. Adding or
 * removing an icon lays out all of them again. The grid is measured once from the HUD's buttons;
 * until that works, icons are only held, and a later layout() places them. Positions are worked
 * out in world coordinates and then turned into each parent's own. Shift and indent are read anew
 * every time, since the HUD can move.
 */
#include "Game/HUD/CHUDLayoutManager.h"

#include "Framework/Graphics/CGraphicsContext.h"
#include "Game/HUD/HUDLayer.h"
#include "Game/HUD/HUDTag.h"
#include "Game/HUD/InfoBar/CInfoBar.h"
#include "Game/Session/Application/GameApplication.h"
#include "Game/UI/Panel/FindNode.h"

CHUDLayoutManager::CHUDLayoutManager(HUDLayer* layer) : hud(layer) {}

CHUDLayoutManager::~CHUDLayoutManager() = default;

bool CHUDLayoutManager::updateLayerInfo()
{
    if (layoutReady)
        return true;
    const engine::Node* const button = hud ? hud->getBtnOnHud(HUDTag::expBank) : nullptr;
    if (!button)
        return false;
    constexpr float belowExperience = 35;
    const float width = button->getContentSize().width;
    const engine::Point experience = hud->getExpPosition();
    origin = {experience.x + 1.1f * width, experience.y - getApp()->getGraphicsContext()->adjustedY(belowExperience)};
    cellSize = {0.6f * width, 0.56f * width};
    // With a window 1000 wide, a button of 100 and the experience at 200, the origin is 310 and a
    // cell 60 wide. That leaves 1000 - 70 - 310 - 30 = 590, so 9 columns.
    rowWidth = engine::Director::instance()->getWindowSize().width - 0.7f * width - origin.x - cellSize.width / 2;
    columns = static_cast<int>(rowWidth / cellSize.width);
    layoutReady = true;
    return true;
}

bool CHUDLayoutManager::addHUDItem(engine::Node* node, int order)
{
    const auto isNode = [node](const HUDItem& item) { return item.node == node; };
    if (!node || std::any_of(hudItems.begin(), hudItems.end(), isNode))
        return false;
    hudItems.push_back({order, node});
    std::stable_sort(hudItems.begin(), hudItems.end());
    layout();
    return true;
}

bool CHUDLayoutManager::removeHUDItem(engine::Node* node)
{
    const auto found =
        std::find_if(hudItems.begin(), hudItems.end(), [node](const HUDItem& item) { return item.node == node; });
    if (!node || found == hudItems.end())
        return false;
    hudItems.erase(found);
    layout();
    return true;
}

/// How far the HUD's buttons have moved aside for the seed picker.
float CHUDLayoutManager::getShift() const
{
    const engine::Node* const root = hud ? hud->childByTag(HUDTag::root) : nullptr;
    const int corner = getApp()->getGraphicsContext()->getScreenRoundedRectangleOffset();
    return root ? root->getPosition().x - static_cast<float>(corner) : 0;
}

/// For the counter that may stand below the experience.
float CHUDLayoutManager::getIndent() const
{
    const auto* const counter =
        dynamic_cast<CInfoBar*>(findNode(hud, {HUDTag::root, HUDTag::statusPanel, HUDTag::landscapeBar}));
    if (rowsUpward || !counter || !counter->isVisible())
        return 0;
    // layout() adds the shift itself, so it is taken off here, or it would count twice.
    const float end = counter->convertToWorldSpace({counter->getBoundingRect().maxX(), 0}).x - getShift();
    // With the end at 400, cells 60 wide and the origin at 310, the indent is 132. A counter that
    // ends further left never pulls the icons back.
    return std::max(0.f, end + 0.7f * cellSize.width - origin.x);
}

void CHUDLayoutManager::layout()
{
    if (!updateLayerInfo())
        return;
    const engine::Point start = origin + engine::Point(getIndent() + getShift(), 0);
    const auto corner = static_cast<float>(getApp()->getGraphicsContext()->getScreenRoundedRectangleOffset());
    for (int i = 0; i < static_cast<int>(hudItems.size()); ++i)
    {
        engine::Node* const node = hudItems[static_cast<size_t>(i)].node;
        // The index still counts, so a node that is gone leaves its cell empty.
        if (!node)
            continue;
        // With 4 columns, index 6 goes to column 2 of row 1.
        const int column = columns ? i % columns : i;
        const int row = columns ? i / columns : 0;
        const float height = cellSize.height * static_cast<float>(row);
        const engine::Point place =
            start + engine::Point(cellSize.width * static_cast<float>(column), rowsUpward ? height : -height);
        if (stopActions)
            node->stopAllActions();
        if (const engine::Node* const parent = node->getParent())
            node->setPosition(parent->convertToNodeSpace(place) + engine::Point(corner, 0));
    }
}

void CHUDLayoutManager::clear()
{
    hudItems.clear();
}
