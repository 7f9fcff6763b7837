/*
 * Shows a gift box that shakes until its reward is known, then opens, and pays when it closes. Two
 * strands run side by side: the ends of the animations lead completedAnimationSequenceNamed() from
 * one sequence to the next, while checkRewardSprite() asks once a second for the reward's kind and
 * finds its picture. They meet in m_isRewardShown, which lets the box open. A tap or the back
 * button plays "finish", and beforeClose() then starts the flights, pays through the controller
 * and removes the layer. If no picture comes within five seconds, an XP icon is put in and the box
 * may be closed.
 */
#include "Game/Offers/Balloon/RCBalloonRewardLayer.h"

#include "Engine/Action/CallFunction.h"
#include "Engine/Action/Ease.h"
#include "Engine/Action/Fade.h"
#include "Engine/Action/Flow.h"
#include "Engine/Action/Motion.h"
#include "Engine/Input/Touches.h"
#include "Engine/Render/Sprite.h"
#include "Engine/Scene/Director.h"
#include "Engine/Text/Label.h"
#include "Framework/Graphics/CGraphicsContext.h"
#include "Framework/Graphics/CTextureManager.h"
#include "Framework/Localization/CLocalizationManager.h"
#include "Framework/Localization/Localized.h"
#include "Framework/UI/CLayoutManager.h"
#include "Framework/UI/MaskLayer.h"
#include "Game/Common/CControllerManager.h"
#include "Game/Common/GlobalData.h"
#include "Game/Common/RewardKind.h"
#include "Game/Common/StoreData.h"
#include "Game/Farm/Scene/GameScene.h"
#include "Game/HUD/HUDLayer.h"
#include "Game/Offers/Balloon/RCBalloonController.h"
#include "Game/Session/Application/GameApplication.h"
#include "Game/Session/Downloads/CQMResourceManager.h"
#include "Game/UI/Animation/FlyExplosion.h"
#include "Game/UI/Animation/QMAnimation.h"
#include "Game/UI/Text/CFontManager.h"
#include "Game/UI/Widget/CImageHelper.h"

#include <string_view>

using engine::Node;
using engine::Point;
using engine::Sprite;

namespace
{
constexpr int textZOrder = 20;
constexpr engine::Color3B white{255, 255, 255};

/// By the type of the reward.
constexpr const char* names[] = {"GAME_PREMIUM_CURRENCY", "collecting_coins", "collecting_OP", "collecting_power",
                                 "collecting_gas"};

RCBalloonController& controller()
{
    return *controllers()->getRCBalloonController();
}

RCBalloonContext& balloon()
{
    return *controller().getRCBalloonContext();
}

Zentik::CTextureManager& textures()
{
    return *getApp()->getTextureManager();
}

std::string getRewardName()
{
    const RCBalloonRewardType type = balloon().getRewardType();
    // The five fixed kinds have an entry in names; the comparison also keeps the index in range.
    // An item unknown to the store gives an empty name, and addDesc() leaves its line out.
    if (type < RCBalloonRewardItem)
        return Zentik::localized(names[type]);
    const StoreData* const item = GlobalData::instance()->getStoreData(balloon().getRewardId());
    return item ? item->getName() : "";
}
}

RCBalloonRewardLayer::RCBalloonRewardLayer()
{
    for (const char* const sheet : {"RCBalloon.plist", "fx.plist", "menu.plist"})
        loadTextureSheet(sheet);
}

RCBalloonRewardLayer::~RCBalloonRewardLayer()
{
    unloadTextureSheet("RCBalloon");
    unloadTextureSheet("menu");
}

RCBalloonRewardLayer* RCBalloonRewardLayer::create()
{
    return engine::make<RCBalloonRewardLayer>();
}

bool RCBalloonRewardLayer::init()
{
    if (!CBaseLayer::init())
        return false;
    const engine::Size window = engine::Director::instance()->getWindowSize();
    setContentSize(window);
    addChild(MaskLayer::create(), -1);
    engine::AnimationManager* animations = nullptr;
    Node* const root =
        getApp()->getLayoutManager()->loadCCBILayout("GiftBox_PrizeExchange.ccbi", this, &animations, true);
    // onEnter() and play() use the animation manager unchecked, so a layer without one must not
    // come into being.
    if (!root || !animations)
        return false;
    m_animations = animations;
    root->setAnchorPoint({0.5f, 0.5f});
    root->setPosition(window.width / 2, window.height / 2);
    addChild(root);
    // Loading the layout has filled m_nodes through onAssignCCBMemberVariable(), so the containers
    // can be found from here on.
    checkRewardSprite();
    addSunSprite();
    return true;
}

bool RCBalloonRewardLayer::onAssignCCBMemberVariable(engine::Object* target, const char* name, Node* node)
{
    return target == this && m_nodes.assign(name, node);
}

engine::MenuHandler RCBalloonRewardLayer::onResolveCCBCCMenuItemSelector(engine::Object*, const char*)
{
    return {};
}

engine::ControlHandler RCBalloonRewardLayer::onResolveCCBCCControlSelector(engine::Object*, const char*)
{
    return {};
}

void RCBalloonRewardLayer::onEnter()
{
    constexpr float patience = 5;
    CBaseLayer::onEnter();
    startTouches(this, true);
    getApp()->getEventCenter()->imageResourceDownloaded.connect(this, &RCBalloonRewardLayer::internetImageReady);
    // Set before the first sequence is played, or the end of "prepare" could go unheard and the
    // box would stand still.
    m_animations->setDelegate(this);
    play("prepare");
    scheduleOnce({this, &RCBalloonRewardLayer::addXPImageIfNeed}, patience);
}

void RCBalloonRewardLayer::onExit()
{
    stopTouches(this);
    getApp()->getEventCenter()->imageResourceDownloaded.disconnect(this);
    m_animations->setDelegate(nullptr);
    CBaseLayer::onExit();
}

// The box

void RCBalloonRewardLayer::play(const char* sequence)
{
    m_animations->runAnimationsForSequenceNamed(sequence);
}

void RCBalloonRewardLayer::completedAnimationSequenceNamed(const char* name)
{
    const std::string_view sequence = name;
    if (sequence == "finish")
        return beforeClose();
    // The picture goes in at the end of a shaking round, not when it arrives, so it appears as
    // "start2" begins. No branch answers the end of "start2": the box stays as it is until the
    // player leaves.
    if (sequence == "start1" && m_isRewardShown)
    {
        if (Node* const place = m_nodes.get("itemContainer"))
            place->addChild(m_reward);
        play("start2");
        m_isTouchable = true;
    }
    else if (sequence == "prepare" || sequence == "start1")
        play("start1"); // It shakes until its content is known.
}

bool RCBalloonRewardLayer::ccTouchBegan(engine::Touch*, engine::Event*)
{
    return true;
}

void RCBalloonRewardLayer::ccTouchEnded(engine::Touch*, engine::Event*)
{
    // Taps count once the reward is in the box or five seconds have passed.
    if (m_isTouchable)
        respondToBackBtn();
}

bool RCBalloonRewardLayer::respondToBackBtn()
{
    // A second call must not start "finish" over, since its end is what pays and removes the
    // layer.
    if (!m_isClosing)
        play("finish");
    m_isClosing = true;
    return true;
}

void RCBalloonRewardLayer::addSunSprite()
{
    Node* const place = m_nodes.get("lightContainer");
    if (!place)
        return;
    Sprite* const light = textures().spriteWithFrameNameSafe("special_gift_light.png");
    light->setPosition(place->getContentSize().width / 2, place->getContentSize().height / 2);
    engine::RotateBy* const turn = engine::RotateBy::create(4, 360);
    light->runAction(engine::RepeatForever::create(engine::Sequence::create({turn, turn->reverse()})));
    place->addChild(light);
}

// What is in it

void RCBalloonRewardLayer::checkRewardSprite(float)
{
    // init() calls this directly; while the kind is none, it comes back every second. A known kind
    // ends the repeats.
    if (!controller().rewardIsReady())
        return schedule({this, &RCBalloonRewardLayer::checkRewardSprite}, 1);
    unschedule({this, &RCBalloonRewardLayer::checkRewardSprite});
    addRewardSprite();
}

void RCBalloonRewardLayer::addRewardSprite()
{
    const RCBalloonRewardType type = balloon().getRewardType();
    if (type < RCBalloonRewardItem)
        return addReward(
            textures().spriteWithFrameNameSafe(findRewardKind(balloon().getRewardTypeStr()->text())->picture));
    // If the icon isn't there yet and the path is empty, nothing is shown until
    // internetImageReady() reports the download.
    setUpRewardImage(
        getApp()->getResourceManager()->loadResourceForItemIcon(balloon().getRewardId(), false, "item", 3));
}

void RCBalloonRewardLayer::internetImageReady(const char* path, const char* name, const char* kind)
{
    // The signal tells of other downloads too. For item 1203 just the kind "item" with the name
    // "1203" counts, and just while no picture has been set.
    if (!m_isRewardShown && kind && name && std::string_view(kind) == "item" &&
        std::to_string(balloon().getRewardId()) == name)
        setUpRewardImage(path);
}

void RCBalloonRewardLayer::setUpRewardImage(const char* path)
{
    constexpr float part = 0.6f;
    if (!path || !*path)
        return;
    // The path is tried as an image first and then as a frame of a loaded sheet.
    Sprite* const picture = CImageHelper::spriteByContext(path, part, false);
    addReward(picture ? picture : textures().spriteWithFrameNameSafe(path));
}

void RCBalloonRewardLayer::addReward(Sprite* picture)
{
    const Node* const place = m_nodes.get("itemContainer");
    if (!picture || !place)
        return;
    // Takes away the XP icon if it was put in while the reward was late.
    if (m_reward)
        m_reward->removeFromParent();
    m_reward = picture;
    m_reward->setPosition(place->getContentSize().width / 2, place->getContentSize().height / 2);
    // The new picture isn't attached here; this flag makes the end of the next "start1" do that.
    m_isRewardShown = true;
    addDesc();
}

void RCBalloonRewardLayer::addXPImageIfNeed(float)
{
    // Set before the return below, so the player can leave after the wait, whatever has come.
    m_isTouchable = true;
    Node* const place = m_nodes.get("itemContainer");
    if (m_isRewardShown || !place)
        return;
    // m_isRewardShown stays false: the reward's own picture can still replace the icon, and
    // RCorItemAction() sends the icon off if none does.
    m_reward = textures().spriteWithFrameNameSafe("icon_xp.png");
    m_reward->setPosition(place->getContentSize().width / 2, place->getContentSize().height / 2);
    place->addChild(m_reward);
}

void RCBalloonRewardLayer::addDesc()
{
    const engine::Size& size = getContentSize();
    const std::string name = getRewardName();
    const std::string count = std::to_string(balloon().getRewardNum());
    if (!name.empty())
        addText(
            getApp()->getLocalizationManager()->getStringWithString("ad_video_reward", (count + " " + name).c_str()),
            {size.width / 2, 0.2f * size.height}, {});
    if (const engine::String* const title = balloon().getRCBalloonDescStr())
        addText(title->text(), {size.width / 2, 0.75f * size.height}, {0.7f * size.width, 0.3f * size.height});
}

/// It comes in from above.
void RCBalloonRewardLayer::addText(const std::string& text, const Point& place, const engine::Size& box)
{
    constexpr float seconds = 0.5f;
    const CFontManager::fontConfig font = CFontManager::shareFontManager()->getBodyTextFont(true);
    engine::Label* const label =
        engine::Label::create(text, font.fontFile, getApp()->getGraphicsContext()->adjustedFontSize(16), box,
                              engine::HorizontalAlignment::Center, engine::VerticalAlignment::Center);
    label->setColor(white);
    label->setPosition(place);
    label->setOpacity(0);
    label->setScale(2);
    label->runAction(engine::Parallel::create({engine::FadeIn::create(seconds), engine::ScaleTo::create(seconds, 1)}));
    addChild(label, textZOrder);
}

// The end

void RCBalloonRewardLayer::beforeClose()
{
    // The flight and the stars start from the reward's place on screen, so they come before the
    // layer is removed. RCorItemAction() may move the XP icon to the farm, where flyExplosion()
    // still finds it with a parent. Removal is last, as it may destroy this layer.
    RCorItemAction();
    flyExplosion();
    controller().RCBalloonAddReward();
    if (m_menuSprite)
        m_menuSprite->removeFromParent();
    removeFromParent();
}

Point RCBalloonRewardLayer::getRewardPlace() const
{
    // The reward must have a parent; the callers test that first.
    return m_reward->getParent()->convertToWorldSpace(m_reward->getPosition());
}

void RCBalloonRewardLayer::RCorItemAction()
{
    const engine::String* const name = balloon().getStrForFlySprite();
    GameScene* const farm = GameScene::sharedInstance();
    if (!m_reward || !m_reward->getParent() || !farm)
        return;
    if (!m_isRewardShown)
        return XPImageAction();
    // Five of item 1203 are sent as ",+5 1203".
    if (name)
        QMAnimation::flyRewards(",+" + std::to_string(balloon().getRewardNum()) + " " + name->text(),
                                farm->convertToNodeSpace(getRewardPlace()), farm, BIGGER_ZORDER);
}

/// What stood for the reward flies to the gift box.
void RCBalloonRewardLayer::XPImageAction()
{
    GameScene* const farm = GameScene::sharedInstance();
    HUDLayer* const hud = farm->getHUDLayer2();
    if (!hud)
        return;
    // Holds the icon while it has no parent; without this, the removal could destroy it.
    const engine::Ref<Sprite> star = m_reward;
    const Point place = farm->convertToNodeSpace(getRewardPlace());
    star->removeFromParent();
    star->setPosition(place);
    // As a child of the farm it flies on after this layer is gone.
    farm->addChild(star, BIGGER_ZORDER);
    // Read before the icon grows, so that it ends at its first size: 0.5 seconds to double, a
    // pause of 0.3 and a flight of 0.5, which makes 1.3 before the gift box reacts.
    const float scale = star->getScale();
    star->runAction(engine::Sequence::create(
        {engine::ScaleTo::create(0.5f, 2 * scale), engine::Delay::create(0.3f),
         engine::Parallel::create(
             {engine::Ease::create(engine::MoveTo::create(0.5f, hud->getGiftBoxPosition()), engine::Curve::In, 2),
              engine::ScaleTo::create(0.5f, scale)}),
         engine::CallFunction::create({hud, &HUDLayer::giftBoxHighLight}),
         engine::CallFunction::create({hud, &HUDLayer::starRemoved})}));
}

void RCBalloonRewardLayer::flyExplosion()
{
    if (m_reward && m_reward->getParent())
        FlyExplosion::runStarsExplosion(getRewardPlace());
}
