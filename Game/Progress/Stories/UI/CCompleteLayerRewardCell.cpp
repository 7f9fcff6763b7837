/*
 * Draws one reward as a glow, an icon on it and a tilted count. The glow is scaled to the cell's
 * height first, and the icon and the count take their measures from it.
 */
#include "Game/Progress/Stories/UI/CCompleteLayerRewardCell.h"

#include "Engine/Render/Sprite.h"
#include "Framework/Graphics/CGraphicsContext.h"
#include "Framework/Graphics/CTextureManager.h"
#include "Game/Session/Application/GameApplication.h"
#include "Game/UI/Text/CFontManager.h"
#include "Game/UI/Text/Captions.h"
#include "Game/UI/Widget/RewardIconNode.h"

#include <algorithm>
#include <string>

CCompleteLayerRewardCell* CCompleteLayerRewardCell::create(IconType type, int count, const engine::Size& size,
                                                           int extra)
{
    // Callers must be ready for null, which stands for a reward without a type.
    return type == IconType_None ? nullptr : engine::make<CCompleteLayerRewardCell>(type, count, size, extra);
}

bool CCompleteLayerRewardCell::init(IconType type, int count, const engine::Size& size, int extra)
{
    if (!Node::init())
        return false;
    engine::Sprite* const light = getApp()->getTextureManager()->spriteWithFrameNameSafe("expanding_panel_light.png");
    // Only the height is fitted and the proportions stay: a glow of 200 by 100 in a cell 50 high
    // gets scale 0.5 and is 100 wide, whatever the cell's width.
    const float scale = size.height / light->getContentSize().height;
    light->setScale(scale);
    addChild(light);
    const engine::Size glow(scale * light->getContentSize().width, size.height);

    const float least = getApp()->getGraphicsContext()->adjustedScale(25);
    // A low cell would make the icon tiny, so neither side goes below 25 adjusted units.
    RewardIconNode* const icon =
        RewardIconNode::create({std::max(0.7f * glow.width, least), std::max(0.7f * glow.height, least)});
    icon->setIcon(type, count, extra);
    addChild(icon);
    m_icon = icon;

    const CFontManager::fontConfig font = CFontManager::shareFontManager()->getSubStatNumberFont();
    // The offsets count from the cell's origin, which places the count to the right and below it.
    engine::Label* const label = addCaption(this, "x" + std::to_string(count), font,
                                            {0.2f * glow.width, -0.35f * glow.height}, 0.5f * glow.width);
    label->setRotation(-20);
    return true;
}

RewardIconNode* CCompleteLayerRewardCell::getIcon() const
{
    return m_icon;
}
