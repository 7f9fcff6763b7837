#include "Game/Goods/GiftBox/MysteryBox/MysteryBoxLayer.h"

#include "Engine/Action/CallFunction.h"
#include "Engine/Action/Ease.h"
#include "Engine/Action/Fade.h"
#include "Engine/Action/Flow.h"
#include "Engine/Action/Motion.h"
#include "Engine/Base/Array.h"
#include "Engine/Base/Values.h"
#include "Engine/Input/Touches.h"
#include "Engine/Render/Sprite.h"
#include "Engine/Render/SpriteFrameCache.h"
#include "Engine/Scene/Director.h"
#include "Engine/Text/Label.h"
#include "Framework/Graphics/CGraphicsContext.h"
#include "Framework/Graphics/CTextureManager.h"
#include "Framework/Graphics/FadeToEx.h"
#include "Framework/Localization/CLocalizationManager.h"
#include "Framework/Localization/Localized.h"
#include "Framework/UI/CLayoutManager.h"
#include "Game/Common/CControllerManager.h"
#include "Game/Common/Event/CQMEventCenter.h"
#include "Game/Common/GlobalData.h"
#include "Game/Common/RewardKind.h"
#include "Game/Common/StoreData.h"
#include "Game/Common/Util/QMUtils.h"
#include "Game/Farm/Scene/GameScene.h"
#include "Game/Goods/GiftBox/CGiftBoxFreeGiftLayer.h"
#include "Game/Goods/GiftBox/CGiftBoxLayerImp.h"
#include "Game/Goods/GiftBox/CGiftService.h"
#include "Game/Goods/GiftBox/MysteryBox/MysteryBoxController.h"
#include "Game/Session/Application/GameApplication.h"
#include "Game/Session/Downloads/CQMResourceManager.h"
#include "Game/UI/Animation/FlyExplosion.h"
#include "Game/UI/Fx/LightSpot.h"
#include "Game/UI/Text/CFontManager.h"
#include "Game/UI/Text/Captions.h"
#include "Game/UI/Widget/CImageHelper.h"
#include "Game/UI/Widget/RewardIconNode.h"

#include <string_view>
#include <utility>

using engine::Node;
using engine::Point;
using engine::Sprite;
using engine::String;

namespace
{
constexpr int sunTag = 11;
constexpr int lightTag = 13;
constexpr float easeRate = 3;

enum Order : int
{
    RaysOrder = 1,
    SunOrder = 2,
    BoxOrder = 9,
    RewardOrder = 10,
    TextOrder = 20
};

MysteryBoxController* controller()
{
    return controllers()->getMysteryBoxController();
}

/// What a currency is called; null for kinds that show no text.
const char* getDescriptionKey(IconType type)
{
    const RewardKind* const kind = findRewardKind(type);
    switch (type)
    {
    case IconType_Coins:
        return "collecting_coins";
    case IconType_RC:
        return "GAME_PREMIUM_CURRENCY";
    case IconType_OP:
        return "collecting_OP";
    case IconType_Power:
        return "collecting_power";
    case IconType_Experience:
        return "hud_xp";
    default:
        return kind ? kind->title : nullptr;
    }
}
}

// Building

MysteryBoxLayer::MysteryBoxLayer() : CBaseLayer("MysteryBoxLayer")
{
    loadTextureSheet("RCBalloon.plist");
    loadTextureSheet("fx.plist");
}

MysteryBoxLayer::~MysteryBoxLayer()
{
    removeAllChildren();
    unloadTextureSheet("RCBalloon");
}

MysteryBoxLayer* MysteryBoxLayer::create(int boxId)
{
    auto* const layer = new MysteryBoxLayer;
    return engine::autoreleased(layer, layer->init(boxId));
}

bool MysteryBoxLayer::init(int boxId)
{
    if (!CBaseLayer::init())
        return false;
    setContentSize(engine::Director::instance()->getWindowSize());
    m_boxId = boxId;
    m_box = GlobalData::instance()->getStoreData(boxId);
    if (!m_box)
        return false;
    // Nothing is drawn and used up before all is there that can show it.
    m_isAnimated = m_box->canUseCCBLuckyBox();
    if (m_isAnimated && !loadCCBI())
        return false;
    int rewardIndex = -1;
    m_rewardKind = controller()->getRandomType(boxId, rewardIndex);
    if (!m_rewardKind || !controller()->mysteryBoxUsed(boxId, rewardIndex))
        return false;
    m_rewardNum = controller()->getRewardNum(boxId);
    if (!m_isAnimated)
    {
        addRotateSprite();
        addSunSprite();
        addLight();
        addOpenMBox();
    }
    addRewardSprite();
    return true;
}

Point MysteryBoxLayer::getCentre() const
{
    return {getContentSize().width / 2, getContentSize().height / 2};
}

/// The box's own animation, which was downloaded.
bool MysteryBoxLayer::loadCCBI()
{
    const std::string id = std::to_string(m_boxId);
    const std::string files = QMUtils::getResourcePath() + "/" + id + "/" + id;
    engine::SpriteFrameCache::instance()->addFrames(files + ".plist");
    engine::AnimationManager* animations = nullptr;
    Node* const root = getApp()->getLayoutManager()->loadCCBILayout((files + ".ccbi").c_str(), this, &animations);
    if (!root || !animations)
        return false;
    m_animations = animations;
    root->setAnchorPoint({0.5f, 0.5f});
    root->setPosition(getCentre());
    addChild(root);
    Node* const inner = root->childByTag(1);
    m_boxNode = inner ? inner->childByTag(1) : nullptr;
    return true;
}

void MysteryBoxLayer::addRotateSprite()
{
    constexpr int rays = 6;
    constexpr float secondsPerTurn = 6;
    for (int i = 0; i < rays; ++i)
    {
        Sprite* const ray = getApp()->getTextureManager()->spriteWithFrameNameSafe("RCBalloon_sunshine.png");
        ray->setAnchorPoint({1, 0.5f});
        ray->setPosition(getCentre());
        ray->setRotation(360.f / rays * static_cast<float>(i));
        ray->setScale(0.5f);
        ray->runAction(engine::RepeatForever::create(engine::RotateBy::create(secondsPerTurn, 360)));
        addChild(ray, RaysOrder);
    }
}

void MysteryBoxLayer::addSunSprite()
{
    Sprite* const sun = getApp()->getTextureManager()->spriteWithFrameNameSafe("RCBalloon_sun.png");
    sun->setPosition(getCentre());
    sun->setScale(0.9f);
    engine::IntervalAction* const growth = engine::ScaleBy::create(1, 1.05f);
    sun->runAction(engine::RepeatForever::create(engine::Sequence::create({growth, growth->reverse()})));
    addChild(sun, SunOrder, sunTag);
}

void MysteryBoxLayer::addLight()
{
    LightSpot* const light = LightSpot::create(0.8f, 0.95f, 100);
    if (!light)
        return;
    const Point centre = getCentre();
    light->setup(centre.x, centre.y, getApp()->getGraphicsContext()->adjustedScale(30), false, true, true);
    addChild(light, RewardOrder, lightTag);
}

void MysteryBoxLayer::addOpenMBox()
{
    const engine::Array* const products = m_box->get_all_products();
    const auto* const picture = products ? dynamic_cast<const String*>(products->first()) : nullptr;
    m_pictureId = picture ? picture->toInt() : 0;
    if (m_pictureId > 0)
        setUpOpenMbox(getApp()->getResourceManager()->loadResourceForItemIcon(m_pictureId, false, "item", 3));
}

/// The path is null while the picture is on its way.
void MysteryBoxLayer::setUpOpenMbox(const char* path)
{
    Sprite* const box = CImageHelper::spriteByContext(path, 0.5f, false);
    if (!box)
        return;
    box->setScale(1.5f * box->getScale());
    box->setPosition(getCentre());
    addChild(box, BoxOrder);
}

void MysteryBoxLayer::internetImageReady(const char* path, const char* itemId, const char*)
{
    if (path && itemId && m_pictureId > 0 && std::to_string(m_pictureId) == itemId)
        setUpOpenMbox(path);
}

// The reward

void MysteryBoxLayer::addRewardSprite()
{
    createRewardIcon();
    m_description = createTypeStrForDesc(m_rewardIcon->getIconType());
    if (m_isAnimated && m_boxNode)
    {
        const engine::Size& size = m_boxNode->getContentSize();
        m_rewardIcon->setPosition(size.width / 2, size.height / 2);
        m_boxNode->addChild(m_rewardIcon, RewardOrder);
        return;
    }
    m_rewardIcon->setPosition(getCentre());
    addChild(m_rewardIcon, RewardOrder);
    rewardAppear();
    addDesc();
}

void MysteryBoxLayer::createRewardIcon()
{
    m_rewardIcon = RewardIconNode::create({0, 0});
    m_rewardIcon->setScaleSprite(false);
    m_rewardIcon->setIcon(m_rewardKind->c_str(), m_rewardNum, m_rewardKind->toInt());
}

String* MysteryBoxLayer::createTypeStrForDesc(IconType type)
{
    if (type == IconType_Item)
        return String::create("");
    const char* const key = getDescriptionKey(type);
    return key ? String::create(Zentik::localized(key)) : nullptr;
}

/// The icon has no opacity of its own, but its picture has.
void MysteryBoxLayer::rewardAppear()
{
    constexpr float seconds = 0.6f;
    const float scale = m_rewardIcon->getScale();
    m_rewardIcon->setScale(3 * scale);
    m_rewardIcon->runAction(engine::Ease::create(
        engine::Parallel::create({FadeToEx::create(seconds, 255), engine::ScaleTo::create(seconds, scale)}),
        engine::Curve::In, easeRate));
}

void MysteryBoxLayer::addDesc()
{
    if (!m_description)
        return;
    std::string name = m_description->text();
    if (const int itemId = m_rewardKind->toInt(); itemId >= 1)
    {
        const StoreData* const item = GlobalData::instance()->getStoreData(itemId);
        if (!item)
            return;
        name = item->getName();
    }
    const std::string reward = std::to_string(m_rewardNum) + " " + name;
    const char* const text = getApp()->getLocalizationManager()->getStringWithString("ad_video_reward", reward.c_str());
    engine::Label* const label =
        engine::Label::create(text, CFontManager::shareFontManager()->getBodyTextFont(false).fontFile,
                              getApp()->getGraphicsContext()->adjustedFontSize(16));
    label->setPosition(0.5f * getContentSize().width, 0.3f * getContentSize().height);
    addStrip(*label); // the gift box behind it is light
    addChild(label, TextOrder);
    descLabelAction(label);
}

void MysteryBoxLayer::descLabelAction(Node* label)
{
    constexpr float seconds = 0.5f;
    if (auto* const text = dynamic_cast<engine::ColorNode*>(label))
        text->setOpacity(0);
    label->setScale(2);
    label->runAction(engine::Parallel::create({engine::FadeIn::create(seconds), engine::ScaleTo::create(seconds, 1)}));
}

// On stage

void MysteryBoxLayer::onEnter()
{
    CPanel::onEnter();
    // The box is used up, so what was in it is the player's, whatever becomes of the panel and the game.
    creditReward();
    startTouches(this, true);
    getApp()->getEventCenter()->imageResourceDownloaded.connect(this, &MysteryBoxLayer::internetImageReady);
    if (!m_animations)
        return;
    m_animations->setDelegate(this);
    m_animations->runAnimationsForSequenceNamed("start");
}

void MysteryBoxLayer::onExit()
{
    if (m_animations)
        m_animations->setDelegate(nullptr);
    stopTouches(this);
    getApp()->getEventCenter()->imageResourceDownloaded.disconnect(this);
    CPanel::onExit();
}

void MysteryBoxLayer::completedAnimationSequenceNamed(const char* name)
{
    const std::string_view sequence = name;
    if (sequence == "start" || sequence == "loading")
        m_animations->runAnimationsForSequenceNamed("loading");
    else if (sequence == "open")
    {
        RCorItemAction();
        reloadGiftBox();
        m_animations->runAnimationsForSequenceNamed("finish");
    }
    else if (sequence == "finish")
        closeBox();
}

bool MysteryBoxLayer::respondToBackBtn()
{
    touchLayer();
    return true;
}

bool MysteryBoxLayer::ccTouchBegan(engine::Touch*, engine::Event*)
{
    return true;
}

void MysteryBoxLayer::ccTouchMoved(engine::Touch*, engine::Event*) {}

void MysteryBoxLayer::ccTouchEnded(engine::Touch*, engine::Event*)
{
    touchLayer();
}

void MysteryBoxLayer::ccTouchCancelled(engine::Touch*, engine::Event*) {}

// Opening

void MysteryBoxLayer::touchLayer()
{
    if (std::exchange(m_isOpened, true))
        return;
    removeChildByTag(lightTag);
    stopTouches(this);
    if (m_animations)
        return m_animations->runAnimationsForSequenceNamed("open");
    RCorItemAction();
    reloadGiftBox();
    scheduleOnce({this, &MysteryBoxLayer::closeAfterOpening}, 1);
}

void MysteryBoxLayer::reloadGiftBox()
{
    auto* const giftBox = dynamic_cast<CGiftBoxFreeGiftLayer*>(getParent());
    if (CGiftBoxLayerImp* const list = giftBox ? giftBox->getGiftListViewImp() : nullptr)
        list->reloadGiftTable(false);
}

void MysteryBoxLayer::creditReward()
{
    if (!std::exchange(m_isCredited, true))
        controller()->addReward(m_rewardIcon->getIconType(), m_rewardNum, m_rewardKind->c_str());
}

void MysteryBoxLayer::RCorItemAction()
{
    const float scale = m_rewardIcon->getScale();
    FadeToEx* const fade = FadeToEx::create(1, 0);
    fade->setStartOpacity(255);
    m_rewardIcon->runAction(engine::Sequence::create(
        {engine::Ease::create(engine::Parallel::create({engine::ScaleTo::create(scale, 2 * scale), fade}),
                              engine::Curve::In, easeRate),
         engine::CallFunction::create({this, &MysteryBoxLayer::flyExplosion})}));
}

void MysteryBoxLayer::flyExplosion()
{
    if (const Node* const parent = m_rewardIcon->getParent())
        FlyExplosion::runStarsExplosion(parent->convertToWorldSpace(m_rewardIcon->getPosition()));
}

void MysteryBoxLayer::closeAfterOpening(float)
{
    closeBox();
}

void MysteryBoxLayer::closeBox()
{
    // The last gift leaves an empty window.
    if (isA<CGiftBoxFreeGiftLayer>(getParent()) && CGiftService::instance()->getGiftCount(GIFT_TYPE_ALL) == 0)
        return GameScene::sharedInstance()->closeGiftBoxLayer();
    removeFromParent();
}
