/*
 * Shows what came out of opened lucky packages and lets the player collect it. Entering the stage
 * deducts the packages and grants the rewards at once; the claim button only plays the show, in
 * which icons fly one by one to their counters, to the gift box or to the lab barn. The amounts
 * that the lab barn took are remembered when granting, because the flights need them later.
 * Closing normally goes through an animation whose end removes the panel, and one-time flags keep
 * claiming, granting and closing from running twice.
 */
#include "Game/Goods/GiftBox/LuckyPackage/CLuckyPackageLayer.h"

#include "Engine/Action/Fade.h"
#include "Engine/Action/Flow.h"
#include "Engine/Action/Motion.h"
#include "Engine/Files/Files.h"
#include "Engine/Input/Touches.h"
#include "Engine/Menu/MenuItemSprite.h"
#include "Engine/Platform/Random.h"
#include "Engine/Render/Sprite.h"
#include "Engine/Scene/Director.h"
#include "Engine/Script/ScriptClass.h"
#include "Engine/Text/Label.h"
#include "Framework/Audio/CAudioService.h"
#include "Framework/Graphics/CGraphicsContext.h"
#include "Framework/Graphics/CTextureManager.h"
#include "Framework/UI/CLayoutManager.h"
#include "Framework/UI/MList/MObjectUtils.h"
#include "Framework/UI/MaskLayer.h"
#include "Game/Common/CControllerManager.h"
#include "Game/Common/Event/CQMEventCenter.h"
#include "Game/Common/GlobalData.h"
#include "Game/Common/RewardKind.h"
#include "Game/Common/StoreData.h"
#include "Game/Farm/Scene/CSceneManager.h"
#include "Game/Farm/Scene/GameScene.h"
#include "Game/Farm/Scene/OnScreen.h"
#include "Game/Goods/GiftBox/CGiftBoxFreeGiftLayer.h"
#include "Game/Goods/GiftBox/CGiftBoxLayerImp.h"
#include "Game/Goods/GiftBox/CGiftService.h"
#include "Game/Goods/GiftBox/LuckyPackage/CLuckyPackageRewardViewCell.h"
#include "Game/Goods/GiftBox/LuckyPackage/CStoveBookAdapter.h"
#include "Game/Goods/LabBarn/LabBarnController.h"
#include "Game/HUD/HUDLayer.h"
#include "Game/HUD/InfoBar/CInfoBar.h"
#include "Game/HUD/InfoBar/CInfoBarGroup.h"
#include "Game/Progress/Gallery/CCollectionHouse.h"
#include "Game/Session/Application/GameApplication.h"
#include "Game/UI/Animation/FlyExplosion.h"
#include "Game/UI/Fx/Ambient/FxSnowLayer.h"
#include "Game/UI/Panel/CNodeQueueManager.h"
#include "Game/UI/Scroll/CPageScrollView.h"
#include "Game/UI/Text/ButtonCaptions.h"
#include "Game/UI/Text/Captions.h"
#include "Game/UI/Widget/IconNodeUtil.h"

#include <algorithm>
#include <cstdlib>
#include <string_view>
#include <utility>

using engine::Node;
using engine::Point;
using engine::Sprite;

namespace
{
constexpr const char* newLayout = "open_package.ccbi";
constexpr const char* oldLayout = "boxUI_finish.ccbi";
constexpr int infoBarsTag = 1255;

HUDLayer* getHUD()
{
    return GameScene::hasInstance() ? hudOnScreen() : nullptr;
}

Point getWindowCentre()
{
    const engine::Size window = engine::Director::instance()->getWindowSize();
    return {window.width / 2, window.height / 2};
}

/// The item's record when it lies in the lab barn, else null.
StoreData* findLabItem(const rewardItem& reward)
{
    // A reward name that isn't a number, such as a currency, turns into id 0 here.
    StoreData* const item = GlobalData::instance()->getStoreData(std::atoi(reward.item_type_.c_str()));
    return item && item->isInLabBarn() ? item : nullptr;
}

// Two actions run side by side. The icon rises for 0.3 seconds and flies for 0.5, while the other
// action waits 0.6 and fades for 0.2, so both end at 0.8 seconds. The destination must be in the
// coordinates of the icon's parent, because MoveTo works in those.
void runFlight(Sprite* icon, const Point& destination)
{
    constexpr int wobble = 20;
    const Zentik::CGraphicsContext& screen = *getApp()->getGraphicsContext();
    // A remainder of 0 shifts the icon by -10 and one of 19 by 9, before scaling to the screen, so
    // that icons don't all rise along the same line.
    const float aside = screen.adjustedX(static_cast<float>(engine::Random::next() % wobble - wobble / 2));
    icon->setScale(0.1f);
    icon->setOpacity(0);
    icon->runAction(engine::Sequence::create(
        {engine::Parallel::create({engine::FadeIn::create(0.3f),
                                   engine::MoveBy::create(0.3f, {aside, screen.adjustedY(50)}),
                                   engine::ScaleTo::create(0.3f, 1.5f)}),
         engine::Parallel::create({engine::ScaleTo::create(0.5f, 0.75f), engine::MoveTo::create(0.5f, destination)})}));
    icon->runAction(engine::Sequence::create({engine::Delay::create(0.6f), engine::FadeOut::create(0.2f)}));
}
}

// A type without an entry among the reward kinds has no counter, which the invalid property value
// reports.
int getInfoBarType(IconType type)
{
    const RewardKind* const kind = findRewardKind(type);
    return kind ? kind->counter : kPropertyInvaild;
}

int getInfoBarType(const char* kind)
{
    return getInfoBarType(IconNodeUtil::getIconType(kind));
}

// Building

CLuckyPackageLayer::CLuckyPackageLayer() : CBaseLayer("CLuckyPackageLayer")
{
    // Falls back to the old layout when the new one isn't among the files. This has to be settled
    // before init, since the mask, the panel and the buttons all depend on it.
    m_useNewLayer = m_useNewLayer && engine::Files::exists(newLayout);
}

CLuckyPackageLayer::~CLuckyPackageLayer() = default;

CLuckyPackageLayer* CLuckyPackageLayer::create(int packageId, int count, int)
{
    auto* const layer = new CLuckyPackageLayer;
    return engine::autoreleased(layer, layer->init(packageId, count));
}

bool CLuckyPackageLayer::init(int packageId, int count)
{
    m_packageId = packageId;
    m_packageCount = count;
    // The order counts: initPanel loads the layout, which hands its named nodes to this layer, and
    // initMenuItems then looks its buttons up among them. The first step that fails stops the
    // rest.
    if (!CBaseLayer::init() || !initMaskLayer() || !initPanel() || !initMenuItems() || !initPageView())
        return false;
    showInfoBarAnimation();
    return true;
}

bool CLuckyPackageLayer::initMaskLayer()
{
    // The old layout has a mask only while its light is on; the new one has it in either case.
    if (!m_useNewLayer && !m_isLight)
        return true;
    constexpr int usualOpacity = 100;
    // A value above 255 selects the usual opacity, and a negative one is raised to 0 below: 300
    // gives 100, 180 stays 180 and -5 gives 0.
    const int opacity = m_newLayerMaskOpacity > 255 ? usualOpacity : m_newLayerMaskOpacity;
    MaskLayer* const mask = MaskLayer::node({0, 0, 0, static_cast<uint8_t>(std::max(0, opacity))});
    if (!mask)
        return false;
    if (m_useNewLayer)
        mask->setTouchEnabled(false);
    addChild(mask, -1);
    setMask(mask);
    return true;
}

bool CLuckyPackageLayer::initPanel()
{
    engine::AnimationManager* animations = nullptr;
    // Passing this layer as the owner lets the loader report named nodes and menu selectors to the
    // onAssign and onResolve methods below.
    Node* const root =
        getApp()->getLayoutManager()->loadCCBILayout(m_useNewLayer ? newLayout : oldLayout, this, &animations, true);
    if (!root)
        return false;
    root->setIgnoreAnchor(false);
    root->setAnchorPoint({0.5f, 0.5f});
    root->setPosition(getWindowCentre());
    addChild(root);
    m_animations = animations;
    // The light is found by its position as the first child of the root, not by name, so
    // reordering the layout's children would change which node is shown and hidden.
    m_light = dynamic_cast<Node*>(root->getChildren()->first());
    if (m_light)
        m_light->setVisible(m_isLight);
    if (Node* const close = m_nodes.get("closeButton"))
        close->setVisible(false);
    return true;
}

bool CLuckyPackageLayer::initMenuItems()
{
    // Creates the label if the layout has the button, so a non-null m_buttonLabel below also means
    // that getRewardButton exists.
    setButtonStr("online_gift_button_get");
    if (m_useNewLayer)
    {
        if (m_buttonLabel)
        {
            m_buttonLabel->setColor({255, 255, 255});
            m_buttonLabel->setPosition(m_buttonLabel->getPosition().x,
                                       0.48f * m_nodes.get("getRewardButton")->getContentSize().height);
        }
        return true;
    }
    // The arrows of the old layout get their handlers here, as the selector lookup below knows
    // only the close and claim actions.
    if (auto* const previous = m_nodes.get<engine::MenuItemSprite>("previous"))
        previous->setTarget({this, &CLuckyPackageLayer::onPreviousBtn});
    if (auto* const next = m_nodes.get<engine::MenuItemSprite>("next"))
        next->setTarget({this, &CLuckyPackageLayer::onNextBtn});
    return true;
}

// Builds the group of counters that the flights aim at, once per panel. makeFlightTarget later
// asks this group for the counter of a reward.
void CLuckyPackageLayer::showInfoBarAnimation()
{
    if (m_infoBars)
        return;
    constexpr uint8_t opaque = 255;
    CInfoBarGroup* const group = CInfoBarGroup::create(CInfoBarGroup::__fInfobarGroupScale, opaque);
    group->setKeyBack(false);
    for (const rewardItem& reward : m_rewards)
    {
        const int bar = getInfoBarType(reward.item_type_.c_str());
        // These fly to counters of their own.
        const bool isSeparate = bar == kPropertyCoins || bar == kPropertyRc || bar == kPropertyExperience ||
                                bar == kPropertyCleanTicket || bar == kPropertyInvaild;
        if (!isSeparate)
            group->addInfoType(static_cast<USER_PROPERTY_TYPE>(bar));
    }
    if (HUDLayer* const hud = getHUD())
    {
        const engine::Size window = engine::Director::instance()->getWindowSize();
        CInfoBarGroup* const shown = hud->getInfoBarGroup();
        // Laid over the HUD's own group if there is one, by way of world coordinates. Otherwise it
        // starts above the top edge: in a window of 1000 by 600 that is (700, 720).
        group->setPosition(shown ? convertToNodeSpace(shown->convertToWorldSpace({0, 0}))
                                 : Point(0.7f * window.width, 1.2f * window.height));
    }
    addChild(group, 1, infoBarsTag);
    m_infoBars = group;
}

bool CLuckyPackageLayer::onAssignCCBMemberVariable(engine::Object* target, const char* name, Node* node)
{
    // Only nodes meant for this layer are taken. They are kept by name, and the rest of the class
    // looks them up under the same names.
    return target == this && m_nodes.assign(name, node);
}

engine::MenuHandler CLuckyPackageLayer::onResolveCCBCCMenuItemSelector(engine::Object* target, const char* name)
{
    const std::string_view selector = name;
    if (target == this && selector == "onMenuClose")
        return {this, &CLuckyPackageLayer::onMenuClose};
    if (target == this && selector == "onMenuGetReward")
        return {this, &CLuckyPackageLayer::onMenuGetReward};
    // An empty handler tells the loader that the selector isn't handled here.
    return {};
}

engine::ControlHandler CLuckyPackageLayer::onResolveCCBCCControlSelector(engine::Object*, const char*)
{
    return {};
}

// Texts and looks

void CLuckyPackageLayer::setTitle(const char* title)
{
    Node* const holder = m_nodes.get("title");
    if (!holder || !title)
        return;
    // Text and icon share one holder and each setter empties it first, so the last call decides
    // what the title shows.
    holder->removeAllChildren();
    CFontManager::fontConfig font = CFontManager::shareFontManager()->getDialogTitleFont();
    if (m_useNewLayer)
        font.color = {255, 255, 255};
    addCaption(holder, title, font);
}

void CLuckyPackageLayer::setTitleIcon(const char* frame)
{
    Node* const holder = m_nodes.get("title");
    if (!holder || !frame)
        return;
    holder->removeAllChildren();
    Sprite* const icon = getApp()->getTextureManager()->spriteWithFrameNameSafe(frame);
    const engine::Size& room = holder->getContentSize();
    const engine::Size& size = icon->getContentSize();
    // The smaller ratio makes the icon fit both ways without distortion: a 100 by 100 icon in a
    // 200 by 50 holder is scaled by 0.5.
    icon->setScale(std::min(room.width / size.width, room.height / size.height));
    icon->setPosition(room.width / 2, room.height / 2);
    holder->addChild(icon);
}

void CLuckyPackageLayer::setButtonStr(const char* text)
{
    auto* const button = m_nodes.get<engine::MenuItemSprite>("getRewardButton");
    if (!button || !text)
        return;
    // The label is made on the first call and only changes its text afterwards, so repeated calls
    // don't stack labels on the button.
    if (m_buttonLabel)
        return m_buttonLabel->setString(text);
    const CFontManager::fontConfig font = CFontManager::shareFontManager()->getButtonFont(13);
    m_buttonLabel = menuItemAddFontAndSelected(text, font.fontFile, font.size, button, true, true);
}

void CLuckyPackageLayer::setIfLight(bool light)
{
    m_isLight = light;
    if (m_light)
        m_light->setVisible(light);
    if (light || !getMask())
        return;
    // Without the light the mask goes too, and the stored pointer is cleared so that it doesn't
    // refer to a removed node.
    getMask()->removeFromParent();
    setMask(nullptr);
}

// On stage

void CLuckyPackageLayer::onEnter()
{
    // Entering again neither deducts nor grants twice: the package count is set to 0 when it is
    // used, and addReward has its own flag.
    CBaseLayer::onEnter();
    reductLuckypackage();
    // The packages are used up, so what was in them is the player's, whatever becomes of the panel and the game.
    addReward();
    if (m_animations)
    {
        // The delegate is what brings the end of each sequence to completedAnimationSequenceNamed,
        // so it is set before the first sequence starts.
        m_animations->setDelegate(this);
        m_animations->runAnimationsForSequenceNamed(m_useNewLayer ? "open" : "start");
    }
    if (m_useNewLayer)
        if (FxSnowLayer* const sparkles = FxSnowLayer::create({"open_package_light1.png", "open_package_light2.png",
                                                               "open_package_light3.png", "open_package_light4.png"}))
            addChild(sparkles, -1);
    startTouches(this, true);
}

void CLuckyPackageLayer::onExit()
{
    // Keeps a sequence that ends later from calling into a layer that has left the stage.
    if (m_animations)
        m_animations->setDelegate(nullptr);
    stopTouches(this);
    // The claim may have refreshed the list already; a panel closed without a claim does it here.
    if (!m_isGiftBoxRefreshed)
        refreshGiftBox();
    // Undoes the call made in onMenuGetReward, and so only after a claim has begun.
    if (m_isClaimStarted)
        getApp()->getEventCenter()->sigBringInfoBarsToFront(false, false);
    CBaseLayer::onExit();
    engine::Ref<CStoveBookAdapter>::adopt(new CStoveBookAdapter(m_rewards))->showAlertWindow();
}

// Takes the opened packages out of the gift service. Without a positive id and count, or under a
// parent other than the gift box, it does nothing.
void CLuckyPackageLayer::reductLuckypackage()
{
    if (m_packageId < 1 || m_packageCount < 1 || !isA<CGiftBoxFreeGiftLayer>(getParent()))
        return;
    CGiftService::instance()->reduceGift(std::to_string(m_packageId), std::exchange(m_packageCount, 0),
                                         "luckypackage_reduct");
    refreshGiftBox();
}

// Returns whether the panel sits in the gift box, even if the box has no list to reload just then.
bool CLuckyPackageLayer::refreshGiftBox()
{
    auto* const giftBox = dynamic_cast<CGiftBoxFreeGiftLayer*>(getParent());
    if (!giftBox)
        return false;
    if (CGiftBoxLayerImp* const list = giftBox->getGiftListViewImp())
        list->reloadGiftTable(false);
    return true;
}

// Drives the panel from one sequence to the next. The new layout goes from open to idle and
// repeats idle; the old one goes from start to light and repeats light, if it is lit. The end of
// finish or close removes the panel.
void CLuckyPackageLayer::completedAnimationSequenceNamed(const char* name)
{
    const std::string_view sequence = name;
    if (sequence == "finish" || sequence == "close")
        leave();
    else if (m_useNewLayer && (sequence == "open" || sequence == "idle"))
        m_animations->runAnimationsForSequenceNamed("idle");
    else if (m_isLight && (sequence == "start" || sequence == "light"))
        m_animations->runAnimationsForSequenceNamed("light");
}

void CLuckyPackageLayer::leave()
{
    // The last gift leaves an empty window.
    if (isA<CGiftBoxFreeGiftLayer>(getParent()) && CGiftService::instance()->getGiftCount(GIFT_TYPE_ALL) == 0)
        return GameScene::sharedInstance()->closeGiftBoxLayer();
    // A panel at the top of the node queue is taken off through the queue, and any other is simply
    // detached from its parent.
    CNodeQueueManager* const queue = controllers()->getNodeQueueManager();
    if (queue->isNodeQueueTop(this))
        queue->popNodeFromQueue(true);
    else
        removeFromParent();
}

void CLuckyPackageLayer::onMenuClose(engine::Object*)
{
    // Both the claim timer and the player can ask to close, and only the first request counts.
    if (std::exchange(m_isClosing, true))
        return;
    if (!m_animations)
        return leave();
    if (m_infoBars)
        m_infoBars->unfoldInfoList();
    // The panel isn't removed here: the end of this sequence calls leave.
    m_animations->runAnimationsForSequenceNamed(m_useNewLayer ? "close" : "finish");
}

void CLuckyPackageLayer::closeAfterClaim(float)
{
    onMenuClose(nullptr);
}

bool CLuckyPackageLayer::respondToBackBtn()
{
    // The reference keeps the button alive while activate runs its handler. Before the claim,
    // going back presses the button; after it, the panel leaves at once without the closing
    // animation. The rewards were granted on entering, so nothing is lost.
    const auto button = engine::Ref<engine::MenuItemSprite>(m_nodes.get<engine::MenuItemSprite>("getRewardButton"));
    if (!button)
        onMenuClose(nullptr);
    else if (!m_isClaimStarted)
        button->activate();
    else
        leave();
    return true;
}

bool CLuckyPackageLayer::ccTouchBegan(engine::Touch*, engine::Event*)
{
    // Every touch is accepted, because a tap anywhere works like the back button.
    return true;
}

void CLuckyPackageLayer::ccTouchMoved(engine::Touch*, engine::Event*)
{
    m_hasTouchMoved = true;
}

void CLuckyPackageLayer::ccTouchEnded(engine::Touch*, engine::Event*)
{
    // Reads and resets the flag in one step, so a drag doesn't count as a tap and the next touch
    // starts afresh.
    if (!std::exchange(m_hasTouchMoved, false))
        respondToBackBtn();
}

void CLuckyPackageLayer::ccTouchCancelled(engine::Touch*, engine::Event*)
{
    m_hasTouchMoved = false;
}

void CLuckyPackageLayer::scrollViewDidScroll(engine::ScrollView*) {}

void CLuckyPackageLayer::scrollViewDidZoom(engine::ScrollView*) {}

// The claim

void CLuckyPackageLayer::onMenuGetReward(engine::Object*)
{
    // A second press, or a back key that comes later, can't start the flights again.
    if (std::exchange(m_isClaimStarted, true))
        return;
    if (auto* const button = m_nodes.get<engine::MenuItemSprite>("getRewardButton"))
        button->setEnabled(false);
    if (m_infoBars)
        m_infoBars->unfoldInfoList();
    getApp()->getEventCenter()->sigBringInfoBarsToFront(true, false);
    // Only announces the amounts; the RC itself was granted by addReward.
    for (const rewardItem& reward : m_rewards)
        if (IconNodeUtil::getIconType(reward.item_type_.c_str()) == IconType_RC)
            getApp()->getEventCenter()->sigRCAdded(reward.item_num_);
    m_isGiftBoxRefreshed = refreshGiftBox();
    m_claimIndex = 0;
    constexpr float secondsBetweenFlights = 0.1f;
    // One reward takes off per tick, so three rewards start after about 0.1, 0.2 and 0.3 seconds.
    // The tick after the last one stops the timer.
    schedule({this, &CLuckyPackageLayer::claimReward}, secondsBetweenFlights);
    if (m_pageView)
    {
        std::vector<CLuckyPackageRewardViewCell*> cells;
        // Only the cells of the page in view are animated.
        getCurrentCells(m_pageView->getCurrPage(), cells);
        for (CLuckyPackageRewardViewCell* const cell : cells)
            cell->runRewardAnimation();
        if (m_useNewLayer)
            FlyExplosion::runStarsExplosion(getWindowCentre());
    }
    // As long as one flight, 0.3 plus 0.5 seconds. A close delay of 0 still waits 0.8, while one
    // of 2.5 is used as it is.
    constexpr double shortestDelay = 0.8;
    scheduleOnce({this, &CLuckyPackageLayer::closeAfterClaim},
                 static_cast<float>(std::max(shortestDelay, m_closeDelay)));
}

void CLuckyPackageLayer::addReward()
{
    if (std::exchange(m_areRewardsAdded, true))
        return;
    for (const rewardItem& reward : m_rewards)
    {
        const char* const kind = reward.item_type_.c_str();
        const IconType type = IconNodeUtil::getIconType(kind);
        int count = reward.item_num_;
        if (const StoreData* const item = type == IconType_Item && m_flyToLabBarn ? findLabItem(reward) : nullptr)
        {
            // The barn may take only part. If it stores 6 of 10, the 6 are noted for the flight
            // and the other 4 are granted in the usual way below; if it stores all 10, nothing is
            // left to grant.
            const int stored = LabBarnController::instance()->addItems(item->getId(), count, false);
            m_labCounts[item->getId()] = stored;
            count -= stored;
            if (count <= 0)
                continue;
        }
        IconNodeUtil::addReward(type, count, kind);
    }
}

void CLuckyPackageLayer::claimReward(float)
{
    // The check for the info bars also protects makeFlightTarget, which uses them without a check
    // of its own.
    if (m_claimIndex >= static_cast<int>(m_rewards.size()) || !m_infoBars)
        return unschedule({this, &CLuckyPackageLayer::claimReward});
    // The index moves on before any early return, so a reward that can't be shown is passed over
    // and not tried again on each tick.
    const rewardItem& reward = m_rewards[static_cast<size_t>(m_claimIndex++)];
    const int itemId = std::atoi(reward.item_type_.c_str());
    const IconType type = IconNodeUtil::getIconType(reward.item_type_.c_str());
    // A numeric name means an item, whatever type the lookup gives; a name such as "coins" yields
    // 0 and keeps its own type.
    Node* const target = makeFlightTarget(itemId >= 1 ? IconType_Item : type);
    Sprite* const icon = target ? makeFlightIcon(itemId, type) : nullptr;
    if (!icon)
        return;

    Point destination = target->convertToWorldSpace({0, 0});
    if (type == IconType_GalleryToken)
    {
        // Gallery tokens fly to the middle of the collection house, and only in the default scene;
        // elsewhere they get no flight.
        CCollectionHouse* const gallery = CCollectionHouse::sharedInstance();
        if (!gallery || currentScene() != SceneTypeDefault)
            return;
        const engine::Size& size = gallery->getContentSize();
        destination = gallery->convertToWorldSpace({size.width / 2, size.height / 2});
    }
    const auto stored = m_labCounts.find(itemId);
    const bool isInLab = stored != m_labCounts.end() && stored->second >= 1;
    if (isInLab)
        destination = flyToLabBarn(itemId, stored->second);

    // Up to here the destination is in world coordinates. The icon becomes a child of this layer,
    // so both its start and its end are converted to the layer's space.
    destination = convertToNodeSpace(destination);
    icon->setPosition(convertToNodeSpace(getPosForItemIcon()));
    addChild(icon, 1);
    // If the barn took the whole reward, the gift box picture is hidden, as nothing went there;
    // with 6 of 10 stored it stays.
    if (isInLab && stored->second == reward.item_num_)
        target->setVisible(false);
    else if (isInLab)
    {
        Sprite* const rest = MObjectUtils::copyCCSprite(icon);
        rest->setPosition(convertToNodeSpace(getWindowCentre()));
        addChild(rest, 1);
        runFlight(rest, destination);
    }
    runFlight(icon, destination);
    getApp()->getAudioService()->playEffect("collect_power.mp3");
}

Sprite* CLuckyPackageLayer::makeFlightIcon(int itemId, IconType type)
{
    return itemId < 1 ? IconNodeUtil::createIconSprite(type) : IconNodeUtil::createItemSprite(itemId, true);
}

// Puts a stand-alone counter or gift picture on this layer where the HUD has its own, and returns
// it as the point to fly to. Null means that claimReward shows no flight for this reward.
Node* CLuckyPackageLayer::makeFlightTarget(IconType type)
{
    HUDLayer* const hud = getHUD();
    const auto show = [this](Node* node, const Point& world)
    {
        node->setPosition(convertToNodeSpace(world));
        addChild(node, 1);
        return node;
    };
    const auto showBar = [&](USER_PROPERTY_TYPE bar, const Point& world)
    { return show(CInfoBar::create(bar, 1), world); };

    switch (type)
    {
    case IconType_Item:
    {
        Sprite* const gift = getApp()->getTextureManager()->spriteWithFrameNameSafe("panelui_gift1.png");
        return hud ? show(gift, hud->getGiftBoxPosition()) : gift;
    }
    case IconType_Coins:
        return hud ? showBar(kPropertyCoins, hud->getCoinPosition()) : nullptr;
    case IconType_RC:
        return hud ? showBar(kPropertyRc, hud->getRCImagePosition()) : nullptr;
    case IconType_DevelopPoints:
    case IconType_Experience:
        return hud ? showBar(kPropertyExperience, hud->getExpPosition()) : nullptr;
    case IconType_GalleryToken:
        // An empty node is enough, because claimReward replaces the destination for gallery
        // tokens.
        return Node::create();
    case IconType_WheelToken:
        return nullptr;
    default:
        const int bar = getInfoBarType(type);
        return bar < 0 ? nullptr : m_infoBars->getSpecifyButton(static_cast<USER_PROPERTY_TYPE>(bar), true);
    }
}

Point CLuckyPackageLayer::flyToLabBarn(int itemId, int stored)
{
    LabBarnController& lab = *LabBarnController::instance();
    const bool isBook = GlobalData::instance()->getStoreData(itemId)->isSkillBook();
    // The barn was filled in addReward, so the stored amount is taken off to get the level before
    // it: with 50 used now and 6 stored, the display goes from 44 to 50. For a skill book nothing
    // is taken off, and the same numbers give 50 to 56.
    const int usedBefore = lab.getCurrentUsed() - (isBook ? 0 : stored);
    constexpr float iconScale = 0.4f;
    lab.flyToBarnLayer(usedBefore, usedBefore + stored, lab.getBarnVolume(), itemId, iconScale);
    return lab.getLabBarnAnimPos(isBook, false);
}

namespace
{
// getInfoBarType is overloaded, so its bare name wouldn't say which version is meant; each lambda
// picks one by its parameter type.
const auto barTypes = engine::ScriptGlobals("Game")
                          .function("getInfoBarType", [](IconType type) { return getInfoBarType(type); })
                          .function("getInfoBarType", [](const char* kind) { return getInfoBarType(kind); });

// The constructor reads the layout choice and init the mask opacity, so a script has to set both
// before it calls create.
const auto panel = engine::ScriptClass<CLuckyPackageLayer, CBaseLayer>("Game", "CLuckyPackageLayer")
                       .constructor()
                       .function("create", &CLuckyPackageLayer::create)
                       .function("setUseNewLayer", &CLuckyPackageLayer::setUseNewLayer)
                       .function("setNewLayerMaskOpacity", &CLuckyPackageLayer::setNewLayerMaskOpacity)
                       .method("setTitle", &CLuckyPackageLayer::setTitle)
                       .method("setTitleIcon", &CLuckyPackageLayer::setTitleIcon)
                       .method("setBasePriority", &CLuckyPackageLayer::setBasePriority)
                       .method("setCloseDelayTime", &CLuckyPackageLayer::setCloseDelayTime)
                       .method("setFlyToLabBarn", &CLuckyPackageLayer::setFlyToLabBarn);
}
