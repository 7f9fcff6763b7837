/*
 * Plays the pop-up of a collected product from the collect layout, then sends a copy of its
 * picture through the farm scene to the barn. init() loads the layout, which hands over the
 * container and the shadow; onEnter() starts the "jump" sequence, and the end of a sequence leads
 * to fly(). The picture is set directly or comes later with the download signal, for which the
 * item id must be stored before the node enters. A neighbour's product also brings up that
 * neighbour's barn on the HUD. Leaving the scene sets m_isLeaving, and while that is set onEnter()
 * starts nothing.
 */
#include "Game/UI/Animation/CollectProductDemo.h"

#include "Engine/Action/CallFunction.h"
#include "Engine/Render/Sprite.h"
#include "Engine/Scene/Director.h"
#include "Framework/Graphics/AutoRemoveSprite.h"
#include "Framework/Graphics/CTextureManager.h"
#include "Framework/UI/CLayoutManager.h"
#include "Game/Common/Util/ResourceFile.h"
#include "Game/Farm/Map/LayerPanZoom.h"
#include "Game/Farm/Scene/GameScene.h"
#include "Game/Farm/Scene/OnScreen.h"
#include "Game/HUD/HUDLayer.h"
#include "Game/Players/Visit/NeighborBarnLayer.h"
#include "Game/Session/Application/GameApplication.h"
#include "Game/UI/Fx/FX.h"

#include <algorithm>
#include <cstdlib>
#include <cstring>
#include <utility>

using engine::Node;
using engine::Sprite;

namespace
{
// The barn is added and looked up under this tag, so products that follow find the same barn
// instead of adding another.
constexpr int neighborBarnTag = 203;
constexpr int neighborBarnZ = 100;
constexpr int pictureTag = 0;
constexpr float mostPixels = 60; ///< of a picture's height
constexpr float flightSeconds = 0.7f;

/// The neighbour's barn on the HUD, or null.
NeighborBarnLayer* getNeighborBarn()
{
    const Node* const hud = GameScene::sharedInstance()->getHUDLayer();
    return hud ? dynamic_cast<NeighborBarnLayer*>(hud->childByTag(neighborBarnTag)) : nullptr;
}

// Only shrinks. At a content scale of 2, a sprite 60 points high has 120 pixels and gets 60 / 120
// = 0.5; one of 20 points has 40 pixels and keeps 1. A height of 0 gives 1 too.
float fittingScale(const Sprite& sprite)
{
    const float height = sprite.getContentSize().height * engine::Director::instance()->getContentScaleFactor();
    return height > 0 ? std::min(mostPixels / height, 1.0f) : 1;
}
}

CollectProductDemo* CollectProductDemo::create()
{
    return engine::make<CollectProductDemo>();
}

CollectProductDemo* CollectProductDemo::create(float scale, bool onTop)
{
    auto* const product = new CollectProductDemo;
    // Must be set before init(), which enlarges the layout by it.
    product->m_scale = scale;
    product->m_isOnTop = onTop;
    return engine::autoreleased(product, product->init());
}

CollectProductDemo* CollectProductDemo::create(engine::CallFunction* arrived)
{
    CollectProductDemo* const product = arrived ? create() : nullptr;
    if (product)
        product->m_arrived = arrived;
    return product;
}

CollectProductDemo::CollectProductDemo()
    : m_scene(currentScene()), m_scale(engine::Director::instance()->getContentScaleFactor())
{
}

CollectProductDemo::~CollectProductDemo() = default;

bool CollectProductDemo::init()
{
    if (!Layer::init())
        return false;
    getApp()->getTextureManager()->loadTextureSheet(locateResource("collect/collect.plist").c_str());
    engine::AnimationManager* manager = nullptr;
    // As the owner, this object gets onAssignCCBMemberVariable() calls while the layout loads.
    // That is why m_container can be checked right afterwards.
    Node* const layout = getApp()->getLayoutManager()->loadCCBILayoutFromCache(
        locateResource("collect/collect.ccbi").c_str(), this, &manager);
    if (!layout || !m_container)
        return false;
    m_animationManager = manager;
    layout->setPosition(0, 0);
    if (m_scale > 1)
        FX::setRecursiveScale(layout, m_scale, m_scale);
    addChild(layout);
    // With the layout's anchor and size, the layer can be placed as if it were the layout itself.
    setIgnoreAnchor(false);
    setAnchorPoint(layout->getAnchorPoint());
    setContentSize(layout->getContentSize());
    return true;
}

bool CollectProductDemo::onAssignCCBMemberVariable(engine::Object*, const char* name, Node* node)
{
    if (!std::strcmp(name, "productContainer"))
        m_container = node;
    else if (!std::strcmp(name, "shadow"))
        m_shadow = node;
    else
        return false;
    return true;
}

void CollectProductDemo::loadSprite(int itemId)
{
    m_itemId = itemId;
}

void CollectProductDemo::setSprite(Sprite* sprite)
{
    if (!m_container || !sprite)
        return;
    // Only one picture may be in the container, as getSprite() finds it by its tag.
    m_container->removeAllChildren();
    const engine::Size& size = m_container->getContentSize();
    sprite->setPosition(size.width / 2, size.height / 2);
    sprite->setScale(fittingScale(*sprite) * m_scale);
    m_container->addChild(sprite, 0, pictureTag);
}

Sprite* CollectProductDemo::getSprite() const
{
    return m_container ? dynamic_cast<Sprite*>(m_container->childByTag(pictureTag)) : nullptr;
}

void CollectProductDemo::internetImageReady(const char* path, const char* id, const char*)
{
    // The signal tells of any downloaded picture, so the id decides whether it is the one that
    // loadSprite() asked for.
    if (path && id && std::atoi(id) == m_itemId)
        setSprite(getApp()->getTextureManager()->spriteWithFileNameSafe(path));
}

void CollectProductDemo::onEnter()
{
    Layer::onEnter();
    if (m_animationManager)
        m_animationManager->setDelegate(this);
    if (m_isLeaving)
        return;
    if (m_isForNeighbour)
        showNeighborBarn();
    m_container->setVisible(true);
    if (m_itemId > 0)
        getApp()->getEventCenter()->imageResourceDownloaded.connect(this, &CollectProductDemo::internetImageReady);
    m_animationManager->runAnimationsForSequenceNamed("jump");
}

void CollectProductDemo::showNeighborBarn()
{
    Node* const hud = GameScene::sharedInstance()->getHUDLayer();
    NeighborBarnLayer* barn = getNeighborBarn();
    if (!barn && hud)
    {
        barn = NeighborBarnLayer::create();
        if (barn && m_isGiftBox)
            barn->setReplaceWithGiftBoxIcon();
        hud->addChild(barn, neighborBarnZ, neighborBarnTag);
    }
    if (barn)
        barn->barnAppear();
}

void CollectProductDemo::onExit()
{
    if (m_animationManager)
        m_animationManager->setDelegate(nullptr);
    m_isForNeighbour = false;
    getApp()->getEventCenter()->imageResourceDownloaded.disconnect(this);
    Layer::onExit();
    // The children are dropped on the first exit only. If setLeaveState(true) came before, they
    // stay.
    if (!std::exchange(m_isLeaving, true))
        removeAllChildren();
}

void CollectProductDemo::completedAnimationSequenceNamed(const char* name)
{
    if (!std::strcmp(name, "jump"))
        fly();
    else if (!std::strcmp(name, "rock_1") || !std::strcmp(name, "rock_2"))
    {
        // After "jump" the flight starts at once, but rocking takes two sequences. When "rock_1"
        // ends, m_hops goes from 0 to 1 and "rock_2" runs; when that ends, m_hops is above 0 and
        // the product flies. name[5] is the digit.
        if (m_hops++ > 0)
            fly();
        else
            m_animationManager->runAnimationsForSequenceNamed(name[5] == '1' ? "rock_2" : "rock_1");
    }
}

void CollectProductDemo::fly()
{
    // Removing the node from its parent may drop the last reference, so this one keeps it alive
    // until the method returns.
    const engine::Ref<CollectProductDemo> self(this);
    const Sprite* const picture = getSprite();
    GameScene* const farm = GameScene::sharedInstance();
    if (currentScene() != m_scene || !picture || !farm->getPanZoomLayer())
        return removeFromParent();

    float rotation = 0;
    float scaleX = 1;
    float scaleY = 1;
    // The copy becomes a child of the farm scene and loses the transforms of the container and its
    // parents. Their rotation and scale are therefore read here and put on the copy itself.
    FX::getWorldspaceRotation(m_container, rotation);
    FX::getWorldspaceScale(m_container, scaleX, scaleY);
    auto* const copy = engine::autoreleased(new AutoRemoveSprite);
    copy->initWithFrame(picture->getDisplayFrame());
    copy->setAnchorPoint(picture->getAnchorPoint());
    copy->setScaleX(fittingScale(*picture) * scaleX * m_scale);
    copy->setScaleY(fittingScale(*picture) * scaleY * m_scale);
    copy->setRotation(rotation);

    const engine::Point start = m_container->convertToWorldSpace(picture->getPosition());
    // The callback is taken out of the member, so that it belongs to one flight only. The local
    // reference holds it during the call.
    const engine::Ref<engine::CallFunction> arrived = std::exchange(m_arrived, nullptr);
    if (!FX::flyToBarn(copy, start.x, start.y, this, m_isForNeighbour, flightSeconds, arrived))
        return removeFromParent();
    farm->addChild(copy, m_isOnTop ? BIG_ZORDER : farm->getPanZoomLayer()->getZOrder());
    // The copy has taken over, so the original is hidden, or the product would be seen twice. The
    // node itself stays in the scene.
    m_container->setVisible(false);
    if (m_shadow)
        m_shadow->setVisible(false);
    if (m_isForNeighbour)
        scheduleOnce({this, &CollectProductDemo::pulseNeighborBarn}, 0.3f);
}

// The barn is looked up again, because it may have gone from the HUD since the flight began.
void CollectProductDemo::pulseNeighborBarn(float)
{
    if (NeighborBarnLayer* const barn = getNeighborBarn())
        barn->barnScale();
}
