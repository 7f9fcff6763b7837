/*
 * Shows an animated bubble from a layout, with an icon that callers can swap, and tells whether a
 * touch hits it. init loads the layout and finds the nodes that the other methods work on, so it
 * must succeed before an animation is played.
 */
#include "Game/UI/Widget/ActivityBubble.h"

#include "Engine/Layout/AnimationManager.h"
#include "Engine/Render/Sprite.h"
#include "Framework/Graphics/CTextureManager.h"
#include "Framework/UI/CLayoutManager.h"
#include "Game/Common/Util/ResourceFile.h"
#include "Game/Session/Application/GameApplication.h"
#include "Game/UI/Panel/ContainsTouch.h"

namespace
{
constexpr int partTag = 1; ///< of the bubble in the layout, and of the icon's place in the bubble
}

ActivityBubble* ActivityBubble::create()
{
    return engine::make<ActivityBubble>();
}

ActivityBubble::ActivityBubble() = default;

ActivityBubble::~ActivityBubble() = default;

bool ActivityBubble::init()
{
    if (!Layer::init())
        return false;
    getApp()->getTextureManager()->loadTextureSheetToTexSet(locateResource("OnMapPaoPao.plist").c_str());
    engine::AnimationManager* manager = nullptr;
    engine::Node* const root =
        getApp()->getLayoutManager()->loadCCBILayout(locateResource("PaoPao.ccbi").c_str(), this, &manager);
    if (!root || !manager)
        return false;
    m_animationManager = manager;
    // Both steps use the same tag, one level apart. If either node is missing, the bubble still
    // loads but icon changes are ignored.
    m_bubble = root->childByTag(partTag);
    m_iconHolder = m_bubble ? m_bubble->childByTag(partTag) : nullptr;
    changeIcon("panelui_buttonqu.png", 1);
    root->setPosition(0, 0);
    addChild(root);
    // A layer is as large as the window: whoever gives it an anchor would move the bubble by half of that.
    setContentSize({});
    return true;
}

void ActivityBubble::changeIcon(const char* frameName, float scale)
{
    changeIconNode(getApp()->getTextureManager()->spriteWithFrameNameSafe(frameName), scale);
}

void ActivityBubble::changeIconNode(engine::Node* node, float scale)
{
    // Without a new node the old icon stays.
    if (!m_iconHolder || !node)
        return;
    m_iconHolder->removeAllChildren();
    m_iconHolder->addChild(node);
    // The scale goes to the holder and multiplies the node's own: a node at 0.5 in a holder at 2
    // appears at 1.
    m_iconHolder->setScale(scale);
}

void ActivityBubble::playAnim(const char* name)
{
    getApp()->getTextureManager()->loadTextureSheet("GalleryBuilding.plist");
    m_animationManager->runAnimationsForSequenceNamed(name);
}

bool ActivityBubble::isTouched(engine::Touch* touch)
{
    // Tested against the bubble's node, because the layer's own size is set to nothing in init.
    return containsTouchLocation(touch, m_bubble);
}

bool ActivityBubble::isTouched(const engine::Point& point)
{
    return containsTouchLocation(point, m_bubble);
}
