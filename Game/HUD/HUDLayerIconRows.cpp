/*
 * Arranges the left-bottom buttons through their manager and switches the visibility or touch of
 * the items the layout manager lists. Touch also reaches two tagged children of the root node.
 */
#include "Game/HUD/HUDLayer.h"

#include "Game/Common/GlobalData.h"
#include "Game/HUD/CHUDLBBtnManager.h"
#include "Game/HUD/HUDTag.h"

using engine::Layer;
using engine::Node;

void HUDLayer::layoutLeftBottomBtn()
{
    lbBtnManager->layout();
}

void HUDLayer::isShowHUDLayout(bool show)
{
    if (GlobalData::instance()->isNeighbor() || !childByTag(HUDTag::root))
        return;
    for (const HUDItem& item : layoutManager->getHudItems())
        if (item.node)
            item.node->setVisible(show);
}

void HUDLayer::isTouchHUDLayout(bool touchable)
{
    // The cast gives null for a null node and for one that is no Layer, so both are skipped.
    const auto touch = [touchable](Node* node)
    {
        if (auto* const layer = dynamic_cast<Layer*>(node))
            layer->setTouchEnabled(touchable);
    };
    for (const HUDItem& item : layoutManager->getHudItems())
        touch(item.node);
    if (const Node* const root = childByTag(HUDTag::root))
        for (const int tag : {HUDTag::farmContestIcon, HUDTag::comeBackLayer})
            touch(root->childByTag(tag));
}
