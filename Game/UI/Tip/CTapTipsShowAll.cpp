/*
 * Finds the row under a touch and later opens a bubble with its full text. getTapedTipNode stores
 * the row's index and showTapTips reads it, so the lookup has to come first.
 */
#include "Game/UI/Tip/CTapTipsShowAll.h"

#include "Engine/Scene/Node.h"
#include "Game/Farm/Scene/GameSceneConstants.h"
#include "Game/UI/Panel/ContainsTouch.h"
#include "Game/UI/Tip/CMaterialTapTipsLayer.h"

TapTipsNode* CTapTipsShowAll::getTapedTipNode(engine::Touch* touch)
{
    // Cleared first, so a miss doesn't leave the row of an earlier touch.
    m_tappedNode = -1;
    for (size_t index = 0; index < m_tapNodes.size(); ++index)
    {
        TapTipsNode& row = m_tapNodes[index];
        if (row.text.empty() || !containsTouchLocation(touch, row.node.get()))
            continue;
        m_tappedNode = static_cast<int>(index);
        return &row;
    }
    return nullptr;
}

void CTapTipsShowAll::showTapTips(engine::Touch* touch, engine::Node* parent)
{
    if (m_tappedNode < 0)
        return;
    const std::string& text = m_tapNodes[static_cast<size_t>(m_tappedNode)].text;
    // With item id 0 the bubble gets just the text.
    CMaterialTapTipsLayer* const tip = CMaterialTapTipsLayer::create(0, text.c_str());
    if (!tip)
        return;
    tip->setPosition(parent->convertTouchToNodeSpace(touch));
    tip->adjustTapTipsPosition(touch);
    parent->addChild(tip, BIG_ZORDER);
}
