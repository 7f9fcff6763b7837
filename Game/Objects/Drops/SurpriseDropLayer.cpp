/*
 * Shows an item that drops out of an object, rests a moment and then flies across the farm to the
 * HUD or to a given point. Setting the picture starts it all: the text and the jump follow at
 * once, and the flight comes after a pause or on a tap. The picture begins as a child of this
 * layer and moves to the farm scene for the flight, while the layer stays behind to receive the
 * callback. The end of the flight runs the finish action, highlights the HUD icon and removes
 * both.
 */
#include "Game/Objects/Drops/SurpriseDropLayer.h"

#include "Engine/Action/CallFunction.h"
#include "Engine/Action/Ease.h"
#include "Engine/Action/Fade.h"
#include "Engine/Action/Flow.h"
#include "Engine/Action/Motion.h"
#include "Engine/Input/Touch.h"
#include "Engine/Input/Touches.h"
#include "Engine/Platform/Random.h"
#include "Engine/Render/Sprite.h"
#include "Engine/Scene/Director.h"
#include "Engine/Script/ScriptClass.h"
#include "Framework/Graphics/CTextureManager.h"
#include "Framework/Localization/CLocalizationManager.h"
#include "Game/Common/CControllerManager.h"
#include "Game/Common/GlobalData.h"
#include "Game/Common/StoreData.h"
#include "Game/Common/Util/QMUtils.h"
#include "Game/Daily/Activities/ActivityBuilding.h"
#include "Game/Farm/Scene/GameScene.h"
#include "Game/Farm/Scene/OnScreen.h"
#include "Game/HUD/HUDLayer.h"
#include "Game/Progress/Collections/CCollectController.h"
#include "Game/Progress/Collections/CollectMachineData.h"
#include "Game/Progress/Collections/SurpriseTree.h"
#include "Game/Session/Application/GameApplication.h"
#include "Game/UI/Alert/QMAlertWindow.h"
#include "Game/UI/Animation/QMAnimation.h"
#include "Game/UI/Widget/Pieces.h"

#include <algorithm>

using engine::Ease;
using engine::Point;
using engine::ScaleBy;
using engine::ScaleTo;
using engine::Sequence;
using engine::Sprite;

namespace
{
constexpr float dropStep = 30; ///< from one dropped item to the next
constexpr engine::Color3B white{255, 255, 255};

Sprite* makeStar(float scale, const Point& position)
{
    Sprite* const star = getApp()->getTextureManager()->spriteWithFrameNameSafe("star_ani0.png");
    star->setScale(scale);
    star->setPosition(position);
    return star;
}
}

// An item from an activity machine flies to the activity building, and without a building there is
// no layer. For other machines, or an unknown one, the destination stays open until fly asks
// findDestination.
SurpriseDropLayer* SurpriseDropLayer::create(int itemId, int machineId)
{
    const CollectMachineData* const machine = controllers()->getCollectController()->getCollectMachineData(machineId);
    if (!machine || !machine->isActivityCollectData())
        return make(itemId, machineId);
    const ActivityBuilding* const building = ActivityBuilding::getInstance();
    return building ? create(itemId, machineId, building->convertToWorldSpace({})) : nullptr;
}

SurpriseDropLayer* SurpriseDropLayer::create(int itemId, int machineId, const Point& end)
{
    SurpriseDropLayer* const layer = make(itemId, machineId);
    if (layer)
        layer->m_end = end;
    return layer;
}

// Machine 0 stands for none. The finish action runs when the flight or the fade is over, before
// the layer goes.
SurpriseDropLayer* SurpriseDropLayer::create(int itemId, const Point& end, engine::CallFunction* finish)
{
    SurpriseDropLayer* const layer = create(itemId, 0, end);
    if (layer)
        layer->m_finish = finish;
    return layer;
}

SurpriseDropLayer* SurpriseDropLayer::make(int itemId, int machineId)
{
    if (itemId <= 0)
        return nullptr;
    SurpriseDropLayer* const layer = engine::make<SurpriseDropLayer>();
    layer->m_itemId = itemId;
    layer->m_machineId = machineId;
    return layer;
}

SurpriseDropLayer::SurpriseDropLayer()
{
    getApp()->getTextureManager()->loadTextureSheet("fx.plist");
}

SurpriseDropLayer::~SurpriseDropLayer() = default;

void SurpriseDropLayer::onEnter()
{
    Layer::onEnter();
    startTouches(this, true);
}

void SurpriseDropLayer::onExit()
{
    stopTouches(this);
    Layer::onExit();
}

// Out of the object

void SurpriseDropLayer::setSprite(int dropIndex)
{
    if (m_itemId < 1)
        return;
    m_dropIndex = dropIndex;
    Zentik::CTextureManager* const textures = getApp()->getTextureManager();
    const std::string name = std::to_string(m_itemId) + ".png";
    // A picture file on disk comes first. Without it a plain item falls back to the sprite frame
    // of the same name, say 7.png for item 7, and a machine's item to a blank one.
    const std::string file = m_machineId
                                 ? controllers()->getCollectController()->getCollectItemResourcePath(m_machineId)
                                 : QMUtils::getDocumentResourcePath(false, m_itemId) + "/" + name;
    Sprite* picture = QMUtils::fileExistsAtPath(file) ? Sprite::create(file) : nullptr;
    if (!picture)
        picture = textures->spriteWithFrameNameSafe(m_machineId ? "blank.png" : name.c_str());
    setSprite(picture);
}

void SurpriseDropLayer::setSprite(Sprite* picture)
{
    if (!picture)
        picture = getApp()->getTextureManager()->spriteWithFrameNameSafe("blank.png");
    picture->setScale(engine::Director::instance()->getContentScaleFactor());
    const engine::Size size = picture->getContentSize();
    setContentSize(size);
    picture->setPosition(size.width / 2, size.height / 2);
    addChild(picture, 1);
    m_picture = picture;
    showText();
    jump();
}

void SurpriseDropLayer::showText()
{
    const StoreData* const item = GlobalData::instance()->getStoreData(m_itemId);
    if (!item)
        return;
    const std::string name = item->getName();
    // A batch gets no floating label. Its text is kept until the item flies off, when
    // findDestination shows it as an alert unless an end was given. The count has to be set before
    // the picture, because it is read here.
    if (m_collectCount > 0)
    {
        m_batchText = getApp()->getLocalizationManager()->getStringWithString(
            "Batch_collecting_tip", (std::to_string(m_collectCount) + " " + name).c_str());
        return;
    }
    const float aside = static_cast<float>(m_dropIndex) * adjusted(dropStep);
    QMAnimation::showAnimatedLabel("+1 " + name, m_picture->convertToWorldSpaceAR({}) - Point(aside, aside), white,
                                   GameScene::sharedInstance());
}

void SurpriseDropLayer::jump()
{
    constexpr float pause = 0.5f;
    // With an adjusted step of 30, index 0 lands 30 to the left and 30 down, index 1 lands 60. The
    // first hop covers 66 percent of the way and a lower one the rest; after 0.5 + 0.3 + 0.5 = 1.3
    // seconds the item flies off, unless a tap came first.
    const float way = adjusted(dropStep) * static_cast<float>(1 + m_dropIndex);
    const Point start = m_picture->getPosition();
    m_landing = start - Point(way, way);
    m_picture->runAction(Sequence::create({engine::JumpTo::create(0.5f, start + (m_landing - start) * 0.66f, 50, 1),
                                           engine::JumpTo::create(0.3f, m_landing, 20, 1), engine::Delay::create(pause),
                                           engine::CallFunction::create({this, &SurpriseDropLayer::fly})}));
}

// To the HUD

Point SurpriseDropLayer::findDestination(HUDLayer& hud)
{
    constexpr int alertOrder = 100;
    if (m_end)
        return *m_end;
    if (!m_batchText.empty())
        GameScene::sharedInstance()->addChild(QMAlertWindow::create(m_batchText.c_str(), nullptr, "OK", "cancel"),
                                              alertOrder);
    engine::Node* const icon = hud.getCollectStoryIcon();
    // Items of a surprise tree don't go to the story icon, nor does any other item while that icon
    // has no parent.
    if ((m_machineId && isSurpriseTree(m_machineId)) || !icon || !icon->getParent())
        return hud.getOPPosition();
    return icon->convertToWorldSpaceAR({});
}

void SurpriseDropLayer::fly()
{
    constexpr float lift = 40;
    constexpr float duration = 1.4f;
    constexpr float rate = 3;
    GameScene* const farm = GameScene::sharedInstance();
    HUDLayer* const hud = farm->getHUDLayer2();
    // Both the end of the jump and a tap lead here; the flag lets only one flight start.
    if (!hud || !m_picture || m_isFlying)
        return;
    m_isFlying = true;
    // Keeps the picture alive between its two parents.
    const engine::Ref<Sprite> picture(m_picture.get());
    // Taken while the picture still hangs in this layer, since the conversion depends on its
    // parent.
    const Point start = picture->convertToWorldSpaceAR({}) + Point(0, lift);
    picture->stopAllActions();
    picture->removeFromParent(false);
    farm->addChild(picture, m_spriteZOrder);
    picture->setPosition(start);

    const engine::Size window = engine::Director::instance()->getWindowSize();
    const float scale = std::max(engine::Director::instance()->getContentScaleFactor(), adjusted(1));
    // A function, because an action carries its own progress and each place in the sequence needs
    // a new one.
    const auto grow = [=] { return Ease::create(ScaleTo::create(0.4f, 0.84f * scale), engine::Curve::InOut, rate); };
    engine::IntervalAction* const way =
        engine::BezierTo::create(duration, start, {window.width / 2, window.height / 2}, findDestination(*hud));
    // The scaling steps last as long as the flight: 0.2 + 0.2 + 0.4 + 0.2 + 0.4 = 1.4 seconds.
    // ScaleBy with 1 changes nothing and serves as a pause; the second grow finds the size already
    // at 0.84 and just holds it.
    picture->runAction(Sequence::create(
        {engine::Parallel::create({Ease::create(way, engine::Curve::InOut, rate),
                                   Sequence::create({ScaleBy::create(0.2f, 1), ScaleTo::create(0.2f, 0.8f * scale),
                                                     grow(), ScaleBy::create(0.2f, 1), grow()})}),
         engine::CallFunction::create({this, &SurpriseDropLayer::finish})}));
}

void SurpriseDropLayer::finish()
{
    // The finish action or the removal below may drop the last outside reference; this one keeps
    // the layer alive to the end of the method.
    const engine::Ref<SurpriseDropLayer> keep(this);
    if (m_finish)
        m_finish->execute();
    if (HUDLayer* const hud = hudOnScreen())
        hud->highlightCollectStoryIcon();
    // After a flight the picture is a child of the farm, so it wouldn't go with the layer.
    if (m_picture)
        m_picture->removeFromParent();
    removeFromParent();
}

void SurpriseDropLayer::fadeOut()
{
    constexpr float duration = 3;
    if (m_picture)
        m_picture->runAction(Sequence::create(
            {engine::FadeOut::create(duration), engine::CallFunction::create({this, &SurpriseDropLayer::finish})}));
}

// A tap sends it on its way

bool SurpriseDropLayer::ccTouchBegan(engine::Touch* touch, engine::Event*)
{
    m_isTouchMoved = false;
    return m_picture && !m_isFlying && m_picture->getBoundingBox().contains(convertTouchToNodeSpace(touch));
}

void SurpriseDropLayer::ccTouchMoved(engine::Touch*, engine::Event*)
{
    m_isTouchMoved = true;
}

void SurpriseDropLayer::ccTouchEnded(engine::Touch*, engine::Event*)
{
    // The pause may have run out while the finger was down, so the flag is tested again.
    if (m_isTouchMoved || m_isFlying)
        return;
    fly();
    showStars();
}

void SurpriseDropLayer::showStars()
{
    constexpr int count = 20;
    constexpr float spread = 30;
    Sprite* const large = makeStar(2.5f, m_landing);
    addChild(large);
    large->runAction(Sequence::create({ScaleTo::create(0.1f, 5), engine::RemoveSelf::create()}));
    for (int i = 0; i < count; ++i)
    {
        const Point way(engine::Random::between(-spread, spread), engine::Random::between(-spread, spread));
        Sprite* const star = makeStar(0.3f, m_landing + way);
        addChild(star);
        star->runAction(Sequence::create(
            {engine::Delay::create(0.1f),
             engine::Parallel::create(
                 {Ease::create(engine::MoveBy::create(0.6f, way * adjusted(3)), engine::Curve::InOut, 0.3f),
                  ScaleTo::create(0.6f, engine::Random::between(0.5f, 1))}),
             engine::RemoveSelf::create()}));
    }
}

// create and setSprite are overloaded, so the argument types tell which version is bound to the
// script name.
static const auto binding =
    engine::ScriptClass<SurpriseDropLayer, engine::Layer>("Game", "SurpriseDropLayer")
        .constructor<>()
        .function("create", engine::overload<int, int, const Point&>(&SurpriseDropLayer::create))
        .function("create", engine::overload<int, const Point&, engine::CallFunction*>(&SurpriseDropLayer::create))
        .method("setSprite", engine::overload<int>(&SurpriseDropLayer::setSprite))
        .method("setSprite", engine::overload<Sprite*>(&SurpriseDropLayer::setSprite))
        .method("setCollectCount", &SurpriseDropLayer::setCollectCount);
