/*
 * Shows products leaving the target and flying to the barn, then ends the cast. addCollectNode
 * tosses a picture up, flyToBarn swaps it for a copy of fitting size, and showProduct gives that
 * copy to a CollectProductDemo, which calls onFlyToBarn at its end. m_pendingFlights counts the
 * pictures under way, and the last one to arrive starts the pause before waitToExit. Of these
 * steps only collect adds anything to the barn.
 */
#include "Engine/Action/CallFunction.h"
#include "Engine/Action/Flow.h"
#include "Engine/Action/Motion.h"
#include "Engine/Platform/Random.h"
#include "Engine/Scene/Director.h"
#include "Framework/Graphics/AutoRemoveSprite.h"
#include "Framework/Graphics/CTextureManager.h"
#include "Framework/UI/CLayoutManager.h"
#include "Game/Common/CControllerManager.h"
#include "Game/Common/GlobalData.h"
#include "Game/Common/StoreData.h"
#include "Game/Farm/Map/LayerPanZoom.h"
#include "Game/Farm/Scene/GameScene.h"
#include "Game/Farm/Scene/OnScreen.h"
#include "Game/Goods/Barn/BarnController.h"
#include "Game/HUD/HUDTag.h"
#include "Game/Objects/AreaBase.h"
#include "Game/Progress/Skills/Cast/SkillControllerBase.h"
#include "Game/Session/Application/GameApplication.h"
#include "Game/UI/Animation/CollectProductDemo.h"
#include "Game/UI/Fx/FX.h"
#include "Game/UI/Panel/FindNode.h"
#include "Game/UI/Widget/Pieces.h"

#include <algorithm>

using engine::CallFunction;
using engine::Node;
using engine::Point;
using engine::Random;

namespace
{

/// Hundredths of a second.
float drawDelay(int shortest, int range)
{
    // The range itself is never reached: 30 and 30 give 0.30 to 0.59 s. It must not be 0, because
    // of the remainder.
    return static_cast<float>(shortest + Random::next() % range) * 0.01f;
}
}

void SkillViewBase::showProduct(engine::Sprite* picture, int productId, const Point& world)
{
    LayerPanZoom* const land = GameScene::sharedInstance()->getPanZoomLayer();
    CollectProductDemo* const demo =
        land ? CollectProductDemo::create(CallFunction::create({this, &SkillViewBase::onFlyToBarn})) : nullptr;
    // The flight is already counted, so it must be reported as ended even if it can't be shown.
    // Otherwise the count would never reach 0 and the cast would stay open.
    if (!demo)
        return onFlyToBarn();
    const StoreData* const product = GlobalData::instance()->getStoreData(productId);
    demo->setCount(1);
    demo->setName(product ? product->getName() : "");
    demo->setSprite(picture);
    demo->setPosition(land->convertToNodeSpace(world));
    demo->setIsForNeighbour(false);
    land->addChild(demo, BIGGER_ZORDER);
}

void SkillViewBase::collect(Node* sprite)
{
    // The product is added whether or not the picture can fly.
    flyToBarn(sprite);
    controllers()->getBarnController()->addProductToStore(m_productId, 1, currentScene());
}

void SkillViewBase::flyToBarn(Node* node)
{
    constexpr float pictureHeight = 60;
    const auto* const sprite = dynamic_cast<engine::Sprite*>(node);
    if (!sprite)
        return;
    float scaleX = 1;
    float scaleY = 1;
    FX::getWorldspaceScale(node, scaleX, scaleY);
    // Brings the picture to one height whatever its size: 120 high gives a factor of 0.5, times
    // the screen's adjustment and the node's scale in the world. The lower bound of 1 avoids a
    // division by zero for an empty sprite.
    const float fitting = pictureHeight / std::max(1.0f, sprite->getContentSize().height) * adjusted(1);
    auto* const copy = engine::autoreleased(new AutoRemoveSprite);
    copy->initWithFrame(sprite->getDisplayFrame());
    copy->setAnchorPoint(sprite->getAnchorPoint());
    copy->setScaleX(fitting * scaleX);
    copy->setScaleY(fitting * scaleY);
    // The place must be read before the node leaves its parent, since the conversion goes through
    // the parents.
    showProduct(copy, m_productId, node->convertToWorldSpace({}));
    node->removeFromParent();
}

Node* SkillViewBase::addBarnIcon()
{
    // Each product asks for the icon, but they all share one.
    if (m_barnIcon)
        return m_barnIcon;
    getApp()->getTextureManager()->loadTextureSheet("barn.plist");
    engine::AnimationManager* animations = nullptr;
    m_barnIcon = getApp()->getLayoutManager()->loadCCBILayout("barn.ccbi", this, &animations);
    m_barnIconManager = animations;
    if (animations)
        animations->setDelegate(this);
    const Node* const button =
        findNode(GameScene::sharedInstance()->getHUDLayer(), {HUDTag::root, HUDTag::mainMenu, HUDTag::barn});
    // Without a barn button there is no size to fit, and the icon is returned without being put on
    // the scene.
    if (!m_barnIcon || !button)
        return m_barnIcon;
    const engine::Size room = button->getContentSize();
    const engine::Size size = m_barnIcon->getContentSize();
    // The smaller ratio keeps the whole icon inside the button: a room of 100 x 80 and an icon of
    // 200 x 100 give 0.5 and 0.8, so 0.5.
    m_barnIcon->setScale(std::min(room.width / size.width, room.height / size.height));
    m_barnIcon->setPosition(adjusted(30), adjusted(30));
    GameScene::sharedInstance()->addChild(m_barnIcon, BIGGER_ZORDER);
    return m_barnIcon;
}

void SkillViewBase::removeBarnIcon()
{
    // The manager can outlive the icon and must not call a view that is going away. A second call
    // does no harm.
    if (m_barnIconManager)
        m_barnIconManager->setDelegate(nullptr);
    if (m_barnIcon)
        m_barnIcon->removeFromParent();
    m_barnIcon = nullptr;
}

void SkillViewBase::addCollectNode(Node* node, int productId)
{
    const LayerPanZoom* const land = GameScene::sharedInstance()->getPanZoomLayer();
    if (!node || !m_target || !land)
        return;
    m_productId = productId;
    addBarnIcon();
    // The path below is fixed in the scene's space, so the map must hold still under it.
    lockPanZoomTouch();

    const float scale = land->getScale();
    const Point start = m_target->convertToWorldSpace({});
    // From 70 to the left up to 69 to the right, and 175 to 214 up, times the map's scale. At
    // scale 2, draws of 10 and 25 give -120 and 400, and the fall then ends 400 / 5 = 80 below the
    // start.
    const int aside = static_cast<int>(scale * static_cast<float>(Random::next() % 140 - 70));
    const int height = static_cast<int>(scale * static_cast<float>(Random::next() % 40 + 175));
    const Point peak(start.x + static_cast<float>(aside), start.y + static_cast<float>(height));
    node->setAnchorPoint({0.5f, 0.5f});
    node->setPosition(start);
    node->setScale(scale * engine::Director::instance()->getContentScaleFactor());
    GameScene::sharedInstance()->addChild(node, BIGGER_ZORDER);
    node->runAction(engine::Sequence::create(
        {engine::Delay::create(m_pendingFlights > 0 ? drawDelay(0, 20) : 0),
         engine::MoveTo::create(drawDelay(30, 30), peak),
         engine::MoveTo::create(drawDelay(30, 30), {peak.x, start.y - static_cast<float>(height / 5)}),
         CallFunction::create({this, &SkillViewBase::flyToBarn})}));
    // Counted after the sequence is built, so the first picture sees 0 and leaves at once, while
    // later ones wait up to 0.19 s and don't fly in a clump.
    ++m_pendingFlights;
}

void SkillViewBase::onFlyToBarn()
{
    constexpr float pause = 1.5f;
    // Comes before the stage check, so the count stays right for a view that has already left.
    --m_pendingFlights;
    if (!isOnStage())
        return;
    if (m_barnIconManager)
        m_barnIconManager->runAnimationsForSequenceNamed("2");
    if (m_pendingFlights == 0)
        scheduleOnce({this, &SkillViewBase::exitAfterPause}, pause);
}

void SkillViewBase::exitAfterPause(float)
{
    waitToExit();
}

void SkillViewBase::waitToExit()
{
    // Ending the skill may release the view while this method still runs.
    const engine::Ref<SkillViewBase> self(this);
    // A dropped cast goes on by itself and is no longer the running skill, so it is finished by
    // its own controller.
    if (m_controller && m_controller->getStatus() == SkillStatusDropped)
        return SkillManager::sharedInstance()->onAutonomySkillFinished(m_controller);
    unlockPanZoomTouch();
    SkillManager::sharedInstance()->stopRunningSkill();
}

void SkillViewBase::lockPanZoomTouch()
{
    // Remembered so that stop can release a lock that the view still holds.
    m_locksPanZoom = true;
    if (LayerPanZoom* const land = GameScene::sharedInstance()->getPanZoomLayer())
        land->lockTouch();
}

void SkillViewBase::unlockPanZoomTouch()
{
    m_locksPanZoom = false;
    if (LayerPanZoom* const land = GameScene::sharedInstance()->getPanZoomLayer())
        land->unLockTouch();
}
