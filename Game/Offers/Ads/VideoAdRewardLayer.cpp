/*
 * Runs a panel that offers a rewarded video or hands out what one has earned. init() loads one
 * layout for four kinds of panel, and the builder for the kind hides the buttons it doesn't need.
 * Taps arrive in menuCallback(), which plays a video, pays the reward or closes. On the reward
 * panel another video may follow: its button waits for the signal of a ready video while a
 * countdown runs, and a tap on it pays first and starts the video three seconds later.
 */
#include "Game/Offers/Ads/VideoAdRewardLayer.h"

#include "Engine/Action/Ease.h"
#include "Engine/Action/Flow.h"
#include "Engine/Action/Motion.h"
#include "Engine/Layout/AnimationManager.h"
#include "Engine/Menu/MenuItem.h"
#include "Engine/Render/Sprite.h"
#include "Engine/Text/Label.h"
#include "Framework/Graphics/CGraphicsContext.h"
#include "Framework/Graphics/CTextureManager.h"
#include "Framework/Localization/CLocalizationManager.h"
#include "Framework/Localization/Localized.h"
#include "Framework/UI/CLayoutManager.h"
#include "Framework/UI/CUIContext.h"
#include "Game/Common/Audio/ButtonClick.h"
#include "Game/Common/CControllerManager.h"
#include "Game/Common/ServerStoredData.h"
#include "Game/Farm/Scene/GameScene.h"
#include "Game/Farm/Scene/OnScreen.h"
#include "Game/Goods/Shop/ShopHelpers.h"
#include "Game/Guides/Pointers/CLightSpotNodeLayer.h"
#include "Game/HUD/HUDLayer.h"
#include "Game/HUD/InfoBar/CInfoBar.h"
#include "Game/HUD/InfoBar/CInfoBarGroup.h"
#include "Game/Offers/Ads/AdCenter.h"
#include "Game/Offers/Ads/AdContext.h"
#include "Game/Offers/Ads/AdFloatingLayer.h"
#include "Game/Session/Application/GameApplication.h"
#include "Game/UI/Alert/QMAlertWindow.h"
#include "Game/UI/Animation/QMAnimation.h"
#include "Game/UI/Panel/CNodeQueueManager.h"
#include "Game/UI/Panel/FindNode.h"
#include "Game/UI/Text/ButtonCaptions.h"
#include "Game/UI/Text/Captions.h"

#include <string_view>
#include <vector>

using engine::Node;
using engine::Sprite;
using Zentik::localized;

namespace
{
/// Nodes of the layout.
enum Tag
{
    // The four button tags lie below Buttons, where getButton() looks; getPart() looks for the
    // others directly in the panel. menuCallback() also compares a tapped button's tag with them,
    // so they must agree with the layout.
    Buttons = 2,
    Title = 3,
    RewardText = 4,
    OfferText = 5,
    Effect = 6,
    NewGoods = 7,
    CloseButton = 21,
    OkButton = 22,
    PlayButton = 23,
    NextButton = 24
};

constexpr const char* firstRewardKey = "first_time_got_adrewards";
constexpr const char* sheet = "MysteryStore.plist";
constexpr float patience = 5;      ///< seconds that a next video may take to come
constexpr float timeForReward = 3; ///< before the next video covers it
constexpr engine::Color3B white{255, 255, 255};

AdCenter& ads()
{
    return *AdCenter::instance();
}

bool hasVideos()
{
    return ads().getAdContext()->getType() == AdTypeVideo;
}

/// The video that is being paid isn't in the count yet.
bool hasNextVideo()
{
    // With a limit of 5 and 3 counted, 3 + 1 < 5 leaves room for another; with 4 counted, this is
    // the last.
    const AdContext& videos = *ads().getAdContext();
    return videos.getCurrentWatchCount() + 1 < videos.getMaxWatchCount() && ads().couldPlayVideoAd(AdEnterBalloon);
}

Sprite* makeTokenIcon()
{
    return getApp()->getTextureManager()->spriteWithFrameNameSafe(getTokenIconFile(ads().getReward().first).c_str());
}

void writeOn(engine::MenuItemSprite* button, const char* text)
{
    const CFontManager::fontConfig font = CFontManager::shareFontManager()->getButtonFont(13);
    menuItemAddFontAndSelected(text, font.fontFile, font.size, button, true, true);
}

/// Puts the parts side by side, in the middle of the holder.
void addRow(Node& holder, const std::vector<Node*>& parts, float gap)
{
    // Starting at minus one gap makes up for the gap added after the last part. Widths of 20, 30
    // and 10 with a gap of 5 give 70, and in a room of 100 the row starts at 15.
    float width = -gap;
    for (const Node* const part : parts)
        width += part->getContentSize().width + gap;
    const engine::Size& room = holder.getContentSize();
    float x = (room.width - width) / 2;
    for (Node* const part : parts)
    {
        part->setAnchorPoint({0, 0.5f});
        part->setPosition(x, room.height / 2);
        holder.addChild(part);
        x += part->getContentSize().width + gap;
    }
}

void pulse(Node* button)
{
    constexpr float rate = 2.5f;
    constexpr float smaller = 0.8f;
    // ScaleBy multiplies and its reverse undoes that, so the button is back at its own size after
    // a beat of 0.8 + 0.8 seconds and doesn't drift.
    engine::Ease* const shrink =
        engine::Ease::create(engine::ScaleBy::create(0.8f, smaller), engine::Curve::InOut, rate);
    button->runAction(engine::RepeatForever::create(engine::Sequence::create({shrink, shrink->reverse()})));
}
}

VideoAdRewardLayer::VideoAdRewardLayer(VideoAdRewardLayerType type) : m_type(type) {}

VideoAdRewardLayer::~VideoAdRewardLayer()
{
    unloadTextureSheet("video");
    unloadTextureSheet(sheet);
}

bool VideoAdRewardLayer::init()
{
    // Both tables are indexed by the panel's type and must keep the order of
    // VideoAdRewardLayerType: type 2 takes the third title and buildTokenStoreOffer(). The range
    // check below has to come before that use.
    constexpr const char* titles[] = {"ad_video_title", "ad_video_title2", "ad_mysterystore_video_title",
                                      "ad_mysterystore_video_title2"};
    constexpr void (VideoAdRewardLayer::*builders[])() = {
        &VideoAdRewardLayer::buildOffer, &VideoAdRewardLayer::buildReward, &VideoAdRewardLayer::buildTokenStoreOffer,
        &VideoAdRewardLayer::buildTokenStoreReward};
    if (!CBaseLayer::init() || m_type < VideoAdOffer || m_type > VideoAdTokenStoreReward)
        return false;
    addMask();
    loadTextureSheet(sheet);
    loadTextureSheet("Icon_festival.plist");
    Node* const panel = getApp()->getLayoutManager()->loadCCBILayout("AdVideo.ccbi", this, nullptr, true);
    if (!panel)
        return false;
    addChild(panel);
    // getPart() and getButton() search the panel set here, so this must come before the title and
    // the builder.
    setPanel(panel);
    addGreenTitle(getPart(Title), localized(titles[m_type]));
    (this->*builders[m_type])();
    return true;
}

Node* VideoAdRewardLayer::getPart(int tag) const
{
    return findNode(getPanel(), {tag});
}

engine::MenuItemSprite* VideoAdRewardLayer::getButton(int tag) const
{
    return dynamic_cast<engine::MenuItemSprite*>(findNode(getPanel(), {Buttons, tag}));
}

void VideoAdRewardLayer::hideButtons(std::initializer_list<int> tags)
{
    for (const int tag : tags)
        if (Node* const button = getButton(tag))
            button->setVisible(false);
}

void VideoAdRewardLayer::buildOffer()
{
    hideButtons({OkButton, NextButton});
    if (Node* const play = getButton(PlayButton))
        pulse(play);
    addLabel(getPart(OfferText), localized("ad_video_des"));
}

void VideoAdRewardLayer::buildReward()
{
    hideButtons({PlayButton, CloseButton});
    writeOn(getButton(OkButton), "OK");
    // Connected for the reward panel alone, as no other kind shows NextButton. onExit() ends the
    // connection.
    getApp()->getEventCenter()->sigAdVideoReady.connect(this, &VideoAdRewardLayer::onAdVedioReady);
    showNextVideo(hasNextVideo());
    addLabel(getPart(RewardText), localized("ad_video_reward"));
    addFx();
}

void VideoAdRewardLayer::buildTokenStoreOffer()
{
    constexpr float larger = 1.5f;
    hideButtons({OkButton, NextButton});
    Node* const holder = getPart(OfferText);
    if (!holder)
        return;
    CFontManager::fontConfig font = CFontManager::shareFontManager()->getItemNameFont(12);
    // The size is cut to a whole number, so 15 becomes 22. The box below grows in width by the
    // same factor, but not in height.
    font.size = static_cast<int>(larger * static_cast<float>(font.size));
    const engine::Size& room = holder->getContentSize();
    engine::Label* const label =
        makeCaption(localized("ad_mysterystore_video_content"), font, {larger * room.width, room.height});
    label->setPosition(room.width / 2, room.height / 2);
    holder->addChild(label);
}

void VideoAdRewardLayer::buildTokenStoreReward()
{
    // Nothing is paid from this kind: menuCallback() leaves out onMenuItemOk() for it, and OK just
    // closes the panel.
    hideButtons({NextButton, PlayButton});
    if (Node* const picture = getPart(NewGoods))
        picture->setVisible(true);
    writeOn(getButton(OkButton), "mission_reward_confirm");
}

// What the player gets

void VideoAdRewardLayer::addLabel(Node* holder, const std::string& text)
{
    constexpr std::string_view place = "%@";
    if (!holder || text.empty())
        return;
    std::string left;
    std::string right;
    // "Get %@ now" is split into "Get" and "now", and the row becomes Get, count, icon, now.
    // Without the placeholder both sides stay empty, and the count and icon stand alone.
    if (const size_t at = text.find(place); at != text.npos)
    {
        left = text.substr(0, at);
        right = text.substr(at + place.size());
        // The row's gaps replace the spaces around the placeholder. A side of nothing but spaces
        // comes out empty: the search gives npos, and npos + 1 wraps to 0.
        left.erase(left.find_last_not_of(' ') + 1);
        right.erase(0, right.find_first_not_of(' '));
    }

    const float gap = getApp()->getGraphicsContext()->adjustedScale(5);
    Sprite* const icon = makeTokenIcon();
    const CFontManager::fontConfig font = CFontManager::shareFontManager()->getItemNameFont(12);
    // Up to four parts have three gaps between them: a holder of 200 with an icon of 30 and gaps
    // of 5 leaves 155. The placeholder is measured in place of the count.
    const float room = holder->getContentSize().width - icon->getContentSize().width - 3 * gap;
    const int size = getApp()->getUIContext()->autofitString(text.c_str(), room, font.fontFile, font.size);
    const auto write = [&](const std::string& words, int fontSize) -> Node*
    {
        engine::Label* const label = engine::Label::create(words, font.fontFile, static_cast<float>(fontSize));
        label->setColor(font.color);
        return label;
    };

    std::vector<Node*> row = {write(std::to_string(ads().getReward().second), size + 1), icon};
    if (!left.empty())
        row.insert(row.begin(), write(left, size));
    if (!right.empty())
        row.push_back(write(right, size));
    addRow(*holder, row, gap);
}

void VideoAdRewardLayer::addFx()
{
    Node* const holder = getPart(Effect);
    engine::AnimationManager* animations = nullptr;
    Node* const effect = holder ? getApp()->getLayoutManager()->loadCCBILayout("Fx.ccbi", this, &animations) : nullptr;
    if (!effect)
        return;
    holder->addChild(effect);
    if (animations)
        animations->runAnimationsForSequenceNamed("Fx");
}

void VideoAdRewardLayer::onMenuItemOk()
{
    // OK, Next and the back button lead here, and more than one may come before the panel is gone.
    // The flag is set before the payment, so nothing that happens during it can pay again.
    if (m_isPaid)
        return;
    m_isPaid = true;
    ads().onGotAdRewards();
    RCAnimation();
    if (!isFirstTimeGotAdRewards())
        return;
    showTokenGuide();
    ServerStoredData::instance()->setBoolForKey(firstRewardKey, false);
}

bool VideoAdRewardLayer::isFirstTimeGotAdRewards()
{
    return ServerStoredData::instance()->getBoolAndCheckLocal(firstRewardKey, true);
}

void VideoAdRewardLayer::RCAnimation()
{
    GameScene* const farm = GameScene::sharedInstance();
    const Node* const button = getButton(OkButton);
    if (!farm || !button)
        return;
    // The button's position is in its parent's space. It goes through world space into the farm's,
    // since the label is given to the farm and not to this panel, which soon closes.
    const engine::Point place =
        farm->convertToNodeSpace(button->getParent()->convertToWorldSpace(button->getPosition()));
    QMAnimation::showAnimatedLabel(",+" + std::to_string(ads().getReward().second) + " GreenTicket", place, white, farm,
                                   makeTokenIcon(), BIGGER_ZORDER);
}

/// The player learns where tokens are counted.
void VideoAdRewardLayer::showTokenGuide()
{
    constexpr float delay = 0.2f;
    HUDLayer* const hud = GameScene::sharedInstance() ? hudOnScreen() : nullptr;
    CInfoBarGroup* const counters = hud ? hud->getInfoBarGroup() : nullptr;
    if (!counters)
        return;
    counters->displayInfo(kPropertyGreenToken);
    CInfoBar* const tokens = counters->getInfoBar(kPropertyGreenToken);
    CLightSpotNodeLayer* const spot = tokens ? CLightSpotNodeLayer::create(tokens, true, false, delay, true) : nullptr;
    if (!spot)
        return;
    spot->setArrowRotation(180);
    hud->addChild(spot);
}

// The next video

void VideoAdRewardLayer::showNextVideo(bool isReady)
{
    engine::MenuItemSprite* const next = getButton(NextButton);
    if (!next)
        return;
    next->setEnabled(isReady);
    // A countdown left running would soon write its own text over the caption of a ready video.
    unschedule({this, &VideoAdRewardLayer::updateCountDown});
    m_countDown = isReady ? -0.1f : patience;
    if (isReady)
        writeOn(next, "ad_ballon_nextvideo_button");
    else
        schedule({this, &VideoAdRewardLayer::updateCountDown}, 0.2f, engine::Scheduler::forever, 0.1f);
}

void VideoAdRewardLayer::updateCountDown(float dt)
{
    m_countDown -= dt;
    engine::MenuItemSprite* const next = getButton(NextButton);
    // Adding 0.9 before the cut rounds up: 4.8 seconds left read as 5, 4.0 as 4 and 0.2 as 1.
    // Stopping below 0.1 keeps a 0 from being shown.
    if (m_countDown >= 0.1f)
        return writeOn(next, getApp()->getLocalizationManager()->getStringWithInt(
                                 "ad_ballon_nextwait_button", static_cast<int>(m_countDown + 0.9f)));
    // The button stays disabled, but the wait isn't final: if a video turns up later,
    // onAdVedioReady() enables it again.
    unschedule({this, &VideoAdRewardLayer::updateCountDown});
    writeOn(next, "ad_ballon_nonext_button");
}

void VideoAdRewardLayer::onAdVedioReady()
{
    // The signal doesn't tell whether the watch limit leaves room, so the whole test is made
    // again.
    if (hasNextVideo())
        showNextVideo(true);
}

void VideoAdRewardLayer::schedulePlayerVideo(float)
{
    if (hasVideos())
        ads().playVideo(AdEnterBalloon);
    AdFloatingLayer::dismiss();
    m_isBusy = false;
    willClose(0);
}

// Buttons

engine::MenuHandler VideoAdRewardLayer::onResolveCCBCCMenuItemSelector(engine::Object* target, const char* name)
{
    if (target == this && std::string_view(name) == "menuCallback")
        return {this, &VideoAdRewardLayer::menuCallback};
    return {};
}

engine::ControlHandler VideoAdRewardLayer::onResolveCCBCCControlSelector(engine::Object*, const char*)
{
    return {};
}

void VideoAdRewardLayer::menuCallback(engine::Object* sender)
{
    const auto* const button = dynamic_cast<Node*>(sender);
    // After Next the panel stays up for three seconds, and a closing panel may still get taps;
    // neither may start a second action.
    if (!button || m_isBusy || willBeClosed())
        return;
    playClick();
    switch (button->getTag())
    {
    case CloseButton:
        return willClose(0);
    case OkButton:
        if (m_type != VideoAdTokenStoreReward)
            onMenuItemOk();
        return willClose(0);
    case PlayButton:
        playOrSayNone();
        return willClose(0);
    case NextButton:
        // The video just watched is paid before the next one starts. The panel isn't closed here,
        // so the reward can be seen; schedulePlayerVideo() closes it.
        onMenuItemOk();
        m_isBusy = true;
        return scheduleOnce({this, &VideoAdRewardLayer::schedulePlayerVideo}, timeForReward);
    default:
        return;
    }
}

void VideoAdRewardLayer::playOrSayNone()
{
    constexpr int above = 20;
    if (!hasVideos())
        return;
    const EAdVideoEnter enter = m_type == VideoAdTokenStoreOffer ? AdEnterMysteryStore : AdEnterBalloon;
    if (ads().couldPlayVideoAd(enter))
        return ads().playVideo(enter);
    QMAlertWindow* const alert = QMAlertWindow::create(localized("ad_mysterystore_noad_notice"), this,
                                                       localized("yes_button"), localized("cancel"));
    // Added to the scene and not to this panel, because menuCallback() closes the panel right
    // after, and a child would go with it.
    GameScene::sharedInstance()->addChild(alert, above);
}

bool VideoAdRewardLayer::respondToBackBtn()
{
    if (willBeClosed())
        return true;
    // Leaving by the back button doesn't forfeit the reward. If Next has already paid, the flag in
    // onMenuItemOk() stops a second payment.
    if (m_type == VideoAdReward)
        onMenuItemOk();
    willClose(0);
    return true;
}

void VideoAdRewardLayer::onEnter()
{
    willShow();
    CBaseLayer::onEnter();
}

void VideoAdRewardLayer::onExit()
{
    CBaseLayer::onExit();
    // A video that gets ready later must not call a panel that has left the scene.
    getApp()->getEventCenter()->sigAdVideoReady.disconnect(this);
}

void VideoAdRewardLayer::close()
{
    Zentik::IVideoAdProvider* const provider = ads().getVideoAdProvider();
    // An offer panel also closes right after it has started a video, so it must leave the
    // provider's flag alone.
    if (hasVideos() && provider && m_type == VideoAdReward)
        provider->setPlayeringVideoAd(false);
    // Whoever put the panel up must take it down: the node queue or the scene.
    if (m_isShowInQueue)
        controllers()->getNodeQueueManager()->popNodeFromQueue(true);
    else
        GameScene::sharedInstance()->closeVideoAdRewardLayer();
}
