/*
 * Shows a fish's icon above its barn count and animates the press. A click starts a shrink, and
 * the growth back waits until the shrink has ended and the finger has been lifted, whichever comes
 * last, so even a quick tap is seen in full.
 */
#include "Game/Fishing/Panels/CFishCell.h"

#include "Engine/Action/CallFunction.h"
#include "Engine/Action/Flow.h"
#include "Engine/Action/Motion.h"
#include "Engine/Render/Sprite.h"
#include "Engine/Text/Label.h"
#include "Framework/Graphics/CTextureManager.h"
#include "Game/Common/CControllerManager.h"
#include "Game/Goods/Barn/BarnController.h"
#include "Game/Session/Application/GameApplication.h"
#include "Game/UI/Text/CFontManager.h"
#include "Game/UI/Text/Captions.h"
#include "Game/UI/Widget/IconNode.h"

namespace
{
constexpr int growingTag = 2;
constexpr float pressTime = 0.15f;
}

CFishCell* CFishCell::create(int fishId, const engine::Size& size)
{
    return engine::make<CFishCell>(fishId, size);
}

bool CFishCell::init(int fishId, const engine::Size& size)
{
    constexpr engine::Color3B green = {6, 85, 0};
    constexpr float iconScale = 0.8f;
    if (!Node::init())
        return false;
    m_fishId = fishId;
    setTag(fishId);
    setContentSize(size);
    const float side = size.width;
    // The press animates this wrapper between 0.8 and 1 while the icon inside keeps its own scale.
    // The centred anchor makes it shrink toward its middle.
    Node* const picture = Node::create();
    picture->setContentSize({side, side});
    picture->setAnchorPoint({0.5f, 0.5f});
    picture->setPosition(side / 2, size.height - side / 2);
    addChild(picture);
    m_picture = picture;
    IconNode* const icon = IconNode::create({side, side});
    icon->setIcon(IconType_Item, fishId);
    icon->setScale(iconScale);
    icon->setPosition(side / 2, side / 2);
    picture->addChild(icon);

    // Three quarters up the strip below the square picture: in a cell of 100 by 140 the strip is
    // 40 high and the row lies at 30.
    const float y = 0.75f * (size.height - side);
    engine::Sprite* const barn = getApp()->getTextureManager()->spriteWithFrameNameSafe("panelui_barn.png");
    barn->setScale(0.4f);
    barn->setPosition(0.32f * side, y);
    addChild(barn);
    const CFontManager::fontConfig font = CFontManager::shareFontManager()->getBodyTextFont(false);
    // Read once, so an open cell doesn't follow later changes in the barn.
    const std::string count = std::to_string(controllers()->getBarnController()->getProductCount(fishId));
    engine::Label* const label = addCaption(this, count, {font.fontFile, font.size, green},
                                            {0.32f * side + 0.2f * barn->getContentSize().width, y}, 0.38f * side);
    label->setAnchorPoint({0, 0.5f});
    return true;
}

void CFishCell::click()
{
    m_isShrunk = false;
    m_isReleased = false;
    // A growth left over from the previous press would work against the new shrink.
    m_picture->stopActionsByTag(growingTag);
    m_picture->runAction(engine::Sequence::create(
        {engine::ScaleTo::create(pressTime, 0.8f), engine::CallFunction::create({this, &CFishCell::shrindOver})}));
}

void CFishCell::clickOver()
{
    m_isReleased = true;
    released();
}

void CFishCell::shrindOver()
{
    m_isShrunk = true;
    released();
}

void CFishCell::released()
{
    if (!m_isShrunk || !m_isReleased)
        return;
    engine::Action* const growing = engine::ScaleTo::create(pressTime, 1);
    growing->setTag(growingTag);
    m_picture->runAction(growing);
}
