/*
 * Builds the warehouse's bubble from an animated layout, puts a picture on its icon node and tells
 * whether a touch hits its body. init() has to succeed before playAnim() is called, because
 * playAnim() uses the animation manager without a check.
 */
#include "Game/Goods/TreeNursery/CTreeWarehouseBubble.h"

#include "Engine/Input/Touch.h"
#include "Engine/Layout/AnimationManager.h"
#include "Engine/Render/Sprite.h"
#include "Framework/Graphics/CTextureManager.h"
#include "Framework/UI/CLayoutManager.h"
#include "Game/Common/Util/ResourceFile.h"
#include "Game/Session/Application/GameApplication.h"
#include "Game/UI/Panel/ContainsTouch.h"
#include "Game/UI/Widget/Pieces.h"

namespace
{
constexpr int bodyTag = 1;
constexpr int iconTag = 1;
}

CTreeWarehouseBubble* CTreeWarehouseBubble::create()
{
    return engine::make<CTreeWarehouseBubble>();
}

CTreeWarehouseBubble::CTreeWarehouseBubble() = default;

CTreeWarehouseBubble::~CTreeWarehouseBubble() = default;

bool CTreeWarehouseBubble::init()
{
    if (!Layer::init())
        return false;
    getApp()->getTextureManager()->loadTextureSheet(locateResource("OnMapPaoPao.plist").c_str());
    engine::AnimationManager* animations = nullptr;
    engine::Node* const layout =
        getApp()->getLayoutManager()->loadCCBILayout(locateResource("PaoPao.ccbi").c_str(), this, &animations);
    body = layout ? layout->childByTag(bodyTag) : nullptr;
    // The icon is looked up among the body's children, not the layout's, so both nodes can carry
    // tag 1 without a clash.
    iconNode = body ? body->childByTag(iconTag) : nullptr;
    if (!iconNode || !animations)
        return false;
    animationManager = animations;
    engine::Sprite* const icon = makeSprite("Tree_Wharehouse_button05.png");
    // Half the icon node's size centres the picture: a node of 80 by 60 puts it at (40, 30).
    icon->setPosition(iconNode->getContentSize().width / 2, iconNode->getContentSize().height / 2);
    iconNode->addChild(icon);
    // The layout is attached only after both nodes and the manager were found, so a failed init()
    // adds no child.
    addChild(layout);
    return true;
}

void CTreeWarehouseBubble::playAnim(const char* name)
{
    getApp()->getTextureManager()->loadTextureSheet("GalleryBuilding.plist");
    animationManager->runAnimationsForSequenceNamed(name);
}

bool CTreeWarehouseBubble::isTouched(engine::Touch* touch)
{
    return containsTouchLocation(touch, body);
}

bool CTreeWarehouseBubble::isTouched(const engine::Point& point)
{
    return containsTouchLocation(point, body);
}
