/*
 * Presents the fish just caught, with its numbers, new records and a possible special reward, and
 * then sends them off to the scene. init takes the fish from the current cast, fills the loaded
 * layout and asks to be told when the picture is ready; that starts the stamps. Closing runs from
 * onMenuItemClose through the flights and openNext to playClosing, and the layer removes itself at
 * the end of the close animation. Fish, reward and record marks are kept in members because these
 * later steps need them.
 */
#include "Game/Fishing/Panels/CFishingRewardLayer.h"

#include "Engine/Action/CallFunction.h"
#include "Engine/Action/Ease.h"
#include "Engine/Action/Fade.h"
#include "Engine/Action/Flow.h"
#include "Engine/Action/Motion.h"
#include "Engine/Menu/MenuItemSprite.h"
#include "Engine/Render/NineSliceSprite.h"
#include "Engine/Render/Sprite.h"
#include "Engine/Scene/Director.h"
#include "Engine/Text/Label.h"
#include "Framework/Localization/Localized.h"
#include "Framework/UI/CLayoutManager.h"
#include "Framework/UI/MaskLayer.h"
#include "Game/Common/Audio/ButtonClick.h"
#include "Game/Fishing/Fishing.h"
#include "Game/Fishing/Items/CFish.h"
#include "Game/Fishing/Items/CFishConfig.h"
#include "Game/Fishing/Items/CFishHistory.h"
#include "Game/Fishing/Items/CFishingState.h"
#include "Game/Fishing/Panels/CFishingRecordRemindLayer.h"
#include "Game/Fishing/Scene/CFishingScene.h"
#include "Game/Fishing/Scene/FishingFiles.h"
#include "Game/HUD/HUDCommon.h"
#include "Game/Session/Application/GameApplication.h"
#include "Game/UI/Animation/QMAnimation.h"
#include "Game/UI/Panel/FindNode.h"
#include "Game/UI/Text/ButtonCaptions.h"
#include "Game/UI/Text/Captions.h"
#include "Game/UI/Widget/IconNode.h"
#include "Game/UI/Widget/Pieces.h"

#include <sstream>
#include <string_view>

using engine::Label;
using engine::Node;
using engine::Point;
using engine::Size;
using engine::Sprite;
using Zentik::localized;

namespace
{
constexpr engine::Color3B white = {255, 255, 255};
constexpr int maskTag = 98655;
constexpr int remindOrder = 15;
// Seconds between two flying fish; the wait before closing is reckoned from it as well.
constexpr float flightInterval = 0.3f;

/// Below the root's first node.
enum Part : int
{
    // The values are tags of nodes in FishingRewardLayer.ccbi, so changing one alone makes
    // findNode miss its node. Name and fish lie under PartTitle, the other parts under PartInfo,
    // and the OK button one step deeper in PartMenu.
    PartRoot = 1,
    PartTitle = 12,
    PartName = 120,
    PartFish = 121,
    PartInfo = 13,
    PartRewardFrame = 131,
    PartRewardCaption = 133,
    PartCaughtCaption = 134,
    PartCaught = 135,
    PartGained = 136,
    PartTapsCaption = 137,
    PartTaps = 138,
    PartTapRecord = 139,
    PartSizeCaption = 140,
    PartSize = 141,
    PartWeightRecord = 142,
    PartReward = 143,
    PartMenu = 144,
    PartOkButton = 1440
};

// May be null when there is no cast. init refuses to go on without one, and openNext checks again
// because it runs much later.
const CFishingState* getCast()
{
    return fishingContext().getFishingState();
}

CFontManager& fonts()
{
    return *CFontManager::shareFontManager();
}

CFontManager::fontConfig getCaptionFont()
{
    return fonts().getBodyTextFont(true);
}

// Takes face and size from the caption font and only the colour from the other one, so captions
// and numbers match in size.
CFontManager::fontConfig getNumberFont()
{
    CFontManager::fontConfig font = getCaptionFont();
    font.color = fonts().getSubStatNumberFont().color;
    return font;
}
}

CFishingRewardLayer* CFishingRewardLayer::create()
{
    return engine::make<CFishingRewardLayer>();
}

CFishingRewardLayer::CFishingRewardLayer() = default;

CFishingRewardLayer::~CFishingRewardLayer()
{
    // The animation manager may outlive the layer and must not report to it afterwards.
    if (m_animations)
        m_animations->setDelegate(nullptr);
    // init can fail before anything is loaded, and then there is nothing of this layer's to
    // release.
    if (!m_areSheetsLoaded)
        return;
    fishing().unloadFishWordRes();
    for (const char* const sheet : {"order", "shopUI", "achievement"})
        unloadTextureSheet(sheet);
}

bool CFishingRewardLayer::init()
{
    const CFishingState* const cast = getCast();
    // The helpers called further down use the cast and m_fish without asking again, so they depend
    // on this check.
    if (!CBaseLayer::init() || !cast || !cast->getFish())
        return false;
    m_fish = cast->getFish();
    engine::AnimationManager* animations = nullptr;
    Node* const root =
        getApp()->getLayoutManager()->loadCCBILayout(fishingFile("FishingRewardLayer.ccbi"), this, &animations, true);
    if (!root)
        return false;
    MaskLayer* const mask = MaskLayer::create();
    addChild(mask, -1, maskTag);
    setMask(mask);
    const Size& window = engine::Director::instance()->getWindowSize();
    root->setPosition(window.width / 2, window.height / 2);
    addChild(root);
    // Has to precede the adding of parts, since getTitlePart and getInfoPart search from the
    // panel.
    setPanel(root);
    m_animations = animations;
    if (m_animations)
        m_animations->setDelegate(this);
    // Title and info areas are a must. A missing smaller part only drops its own piece of the
    // display.
    if (!findNode(root, {PartRoot, PartTitle}) || !findNode(root, {PartRoot, PartInfo}))
        return false;

    fishing().loadFishWordRes();
    for (const char* const sheet : {"order.plist", "achievement.plist"})
        loadTextureSheet(sheet);
    // Set only after the checks that can fail, so the destructor releases resources just when they
    // were loaded here.
    m_areSheetsLoaded = true;
    CFontManager::fontConfig nameFont = fonts().getItemNameFont(16);
    nameFont.color = {137, 34, 17};
    addCaption(getTitlePart(PartName), m_fish->getConfig()->getName(), nameFont);
    // Must run before addFishImage: the picture may be ready at once, and its callback stamps the
    // record marks made here.
    addCatchInfo();
    addRotatingStar();
    addFishImage();
    addNewSign();
    // Fills the reward members that addSpecialReward reads, so the order of these two matters.
    readSpecialReward();
    addSpecialReward();
    if (auto* const button = dynamic_cast<engine::MenuItemSprite*>(findNode(getInfoPart(PartMenu), {PartOkButton})))
    {
        const CFontManager::fontConfig font = fonts().getButtonFont(13);
        menuItemAddFontAndSelected("OK", font.fontFile, font.size, button, true, true);
        button->setTarget({this, &CFishingRewardLayer::onMenuItemClose});
    }
    return true;
}

Node* CFishingRewardLayer::getTitlePart(int tag) const
{
    return findNode(getPanel(), {PartRoot, PartTitle, tag});
}

Node* CFishingRewardLayer::getInfoPart(int tag) const
{
    return findNode(getPanel(), {PartRoot, PartInfo, tag});
}

// What it shows

void CFishingRewardLayer::addCatchInfo()
{
    const CFontManager::fontConfig captionFont = getCaptionFont();
    const CFontManager::fontConfig numberFont = getNumberFont();
    const CFishHistory* const history = fishingContext().getFishHistory(m_fish->getConfig()->getId());

    addCaption(getInfoPart(PartCaughtCaption), localized("Fishing_info_caught"), captionFont);
    // A fish without a history counts as caught 0 times.
    addCaption(getInfoPart(PartCaught), std::to_string(history ? history->getTotalCaughtCount() : 0), numberFont);
    Node* const gainedArea = getInfoPart(PartGained);
    // The number shown is the same factor that decides in onMenuItemClose how many fish fly. A
    // label comes back only if there is an area to hold it, so the area can be used inside.
    if (Label* const gained =
            addCaption(gainedArea, "+" + std::to_string(fishingContext().getCustActFishFactor()), captionFont))
        gained->setPositionX(0.8f * gainedArea->getContentSize().width);

    addCaption(getInfoPart(PartTapsCaption), localized("Fishing_info_taps"), captionFont);
    addCaption(getInfoPart(PartTaps), std::to_string(m_fish->getTappedCount()), numberFont);
    // The mark is made invisible here and appears only when stampRecords gets to it.
    if (getCast()->getIsNewRecordOfTap())
        m_tapRecord = addRecordMark(PartTapRecord);

    addCaption(getInfoPart(PartSizeCaption), localized("Fishing_info_size"), captionFont);
    std::ostringstream weight;
    weight << m_fish->getWeight() << ' ' << localized("Fishing_info_lbs");
    if (Node* const area = getInfoPart(PartSize))
    {
        // The stars follow right behind it.
        const Size& size = area->getContentSize();
        addCaption(area, weight.str(), numberFont, Point(0.45f * size.width, 0.5f * size.height), 0.9f * size.width);
        addWeightStars(area, m_fish->getConfig()->getWeightLevel(m_fish->getWeight()));
    }
    if (getCast()->getIsNewRecordOfWeight())
        m_weightRecord = addRecordMark(PartWeightRecord);
}

Label* CFishingRewardLayer::addRecordMark(int part)
{
    CFontManager::fontConfig font = getCaptionFont();
    font.color = {255, 0, 0};
    Node* const area = getInfoPart(part);
    Label* const mark = addCaption(area, localized("Fishing_info_new_record"), font);
    if (!mark)
        return nullptr;
    // The area exists here, because without it there would have been no mark.
    mark->setPositionX(0.8f * area->getContentSize().width);
    engine::NineSliceSprite* const paper = makePaper(wordsOf(*mark));
    paper->setPosition(middleOf(*mark));
    // Lets the paper behind the words share the label's opacity. Otherwise it would show from the
    // start, while the words are still at 0, and would not fade in with them.
    mark->setCascadeOpacity(true);
    mark->addChild(paper, -1);
    mark->setOpacity(0);
    return mark;
}

void CFishingRewardLayer::addWeightStars(Node* area, int level)
{
    constexpr int starCount = 3;
    if (!area)
        return;
    const Size& size = area->getContentSize();
    const CFontManager::fontConfig font = getNumberFont();
    // This sprite is never added to the scene; it only serves to measure a star.
    const Size& star = makeSprite("achievementicon_star1.png")->getContentSize();
    // Stars take 80 percent of the area's height. For an area of 100 by 20 and stars of 32 by 32
    // the scale is 0.5 and the step 16, so the brackets stand at x = 100 and 164 with the stars
    // between them at 116, 132 and 148.
    const float scale = 0.8f * size.height / star.height;
    const float step = star.width * scale;
    const auto addBracket = [&](const char* text, float x) {
        addCaption(area, text, font, {x, size.height / 2}, step);
    };

    addBracket("(", size.width);
    for (int i = 0; i < starCount; ++i)
    {
        // Level 2 gives two pictures of star0 and one of star1. A level of 0 or less leaves all
        // three as star1, and one above 3 adds no further star.
        Sprite* const sprite = makeSprite(i < level ? "achievementicon_star0.png" : "achievementicon_star1.png");
        sprite->setScale(scale);
        sprite->setPosition(size.width + step * static_cast<float>(i + 1), size.height / 2);
        area->addChild(sprite, 0, i);
    }
    addBracket(")", size.width + step * (starCount + 1));
}

void CFishingRewardLayer::addFishImage()
{
    Node* const area = getTitlePart(PartFish);
    if (!area)
        return;
    const Size& size = area->getContentSize();
    IconNode* const icon = IconNode::create(size);
    icon->setIcon(IconType_Item, m_fish->getConfig()->getId());
    icon->setPosition(size.width / 2, size.height / 2);
    area->addChild(icon, 2);
    // Kept for flyFish, which sends off the same picture when the layer closes.
    m_fishIcon = icon;
    // stamp needs the picture's own scale, so stamping waits until the picture is there.
    icon->whenReady({this, &CFishingRewardLayer::stampCatch});
}

void CFishingRewardLayer::stampCatch(Sprite* picture)
{
    // A picture with scale 0.5 starts at 1 and shrinks to 0.5. It begins after 0.1 seconds and
    // lands at 0.4, just before the first record mark starts at 0.5.
    stamp(picture, 0.1f, 0, 2 * picture->getScale());
    stampRecords();
}

void CFishingRewardLayer::addRotatingStar()
{
    constexpr float turnTime = 2;
    Node* const area = getTitlePart(PartFish);
    Node* const star =
        area ? getApp()->getLayoutManager()->loadCCBILayout(fishingFile("fish_rotation star.ccbi"), this, nullptr, true)
             : nullptr;
    if (!star)
        return;
    star->setPosition(area->getContentSize().width / 2, area->getContentSize().height / 2);
    star->setScale(1.3f);
    // One full turn takes two seconds and ends at the starting angle, so the repeats join without
    // a jump.
    star->runAction(engine::RepeatForever::create(engine::RotateBy::create(turnTime, 360)));
    // The order within the area is star 1, fish 2 and new sign 3, so the star turns behind the
    // fish and the sign lies on top.
    area->addChild(star, 1);
}

void CFishingRewardLayer::addNewSign()
{
    Node* const area = getTitlePart(PartFish);
    const CFishHistory* const history = fishingContext().getFishHistory(m_fish->getConfig()->getId());
    // The history is taken to include this catch already, so a count of 1 means the first fish of
    // its kind.
    if (!area || !history || history->getTotalCaughtCount() != 1)
        return;
    Sprite* const sign = makeSprite("newthings_panel.png");
    sign->setPosition(0.78f * area->getContentSize().width, 0.8f * area->getContentSize().height);
    sign->setRotation(25);
    sign->setScale(0.65f);
    area->addChild(sign, 3);
    const Size& size = sign->getContentSize();
    const CFontManager::fontConfig font = getCaptionFont();
    addCaption(sign, localized("Fishing_newfish"), {font.fontFile, static_cast<int>(hud::adjusted(19)), white},
               {0.5f * size.width, 0.525f * size.height}, 0.8f * size.width);
}

// The special reward

void CFishingRewardLayer::readSpecialReward()
{
    if (!getCast()->getHasSpecialReward())
        return;
    // Read once and kept, so that the reward shown is also the one that flies off in
    // flySpecialReward.
    const CFishingController::SpecialReward reward = CFishingController::getSpecialReward(*m_fish->getConfig());
    m_rewardType = reward.type;
    m_rewardItemId = reward.itemId;
    m_rewardCount = reward.count;
}

void CFishingRewardLayer::addSpecialReward()
{
    Node* const caption = getInfoPart(PartRewardCaption);
    Node* const area = getInfoPart(PartReward);
    // Comes before the early return, so that the layout's frame is hidden when there is no reward
    // to put in it.
    hud::show(getInfoPart(PartRewardFrame), m_rewardCount > 0 && area);
    if (m_rewardCount < 1 || !caption)
        return;
    addCaption(caption, localized("Fishing_special_reward"), getCaptionFont());
    if (!area)
        return;
    const Size& size = area->getContentSize();
    Label* const count =
        makeCaption("X " + std::to_string(m_rewardCount), getNumberFont(), {0.6f * size.width, size.height});
    count->setPosition(size.width, size.height / 2);
    area->addChild(count);
    IconNode* const icon = IconNode::create({size.height, size.height});
    // A reward with an item id shows that item's picture; one without, such as a currency, gets
    // the stock picture of its type.
    if (m_rewardItemId > 0)
        icon->setIcon(IconType_Item, m_rewardItemId);
    else
        icon->setIconSpriteFrame(
            QMUtils::storeItemImagePath(static_cast<QMUtils::StoreItemType>(m_rewardType), 0).c_str());
    icon->setPosition(0.3f * size.width, size.height / 2);
    area->addChild(icon, 100);
    m_rewardIcon = icon;
}

// Stamps

void CFishingRewardLayer::stampRecords()
{
    constexpr float rotation = 30;
    constexpr float startScale = 3.5f;
    float delay = 0.5f;
    // Two marks start at 0.5 and 1.0 seconds. A lone weight record starts at 0.5, because the
    // delay grows only for marks that exist. Each takes 0.3 seconds, so one has landed before the
    // next begins.
    for (const auto& mark : {m_tapRecord, m_weightRecord})
        if (mark)
        {
            stamp(mark.get(), delay, rotation, startScale);
            delay += 0.5f;
        }
}

void CFishingRewardLayer::stamp(Node* node, float delay, float rotation, float startScale)
{
    constexpr float time = 0.3f;
    constexpr float rate = 6;
    // The final scale must be read before the next line overwrites it, as the action shrinks the
    // node back to it.
    const float scale = node->getScale();
    node->setScale(startScale);
    // The angle is not animated, so record marks stay tilted by 30 degrees while the fish stands
    // straight.
    node->setRotation(rotation);
    static_cast<Sprite*>(node)->setOpacity(0);
    // The node stays invisible during the delay. Then fading and shrinking run together, slow at
    // first and fastest at the end, and the sound plays as the node lands.
    node->runAction(engine::Sequence::create(
        {engine::Delay::create(delay),
         engine::Ease::create(
             engine::Parallel::create({engine::FadeIn::create(time), engine::ScaleTo::create(time, scale)}),
             engine::Curve::In, rate),
         engine::CallFunction::create({this, &CFishingRewardLayer::playStampSound})}));
}

void CFishingRewardLayer::playStampSound()
{
    fishing().playSoundEffect("fish_record.mp3");
}

// Closing

void CFishingRewardLayer::onMenuItemClose(engine::Object* sender)
{
    // The button and the back key both lead here. Without the flag a second press would send the
    // fish off again and open the next layer twice.
    if (m_isLeaving)
        return;
    m_isLeaving = true;
    // The back key passes null and closes without a click.
    if (sender)
        playClick();
    const int fishCount = fishingContext().getCustActFishFactor();
    flyFish();
    flySpecialReward();
    openNext();
    // Returning here also keeps the unsigned numbers below from wrapping: one fish would make
    // furtherFish 0, and 0 - 1 a huge repeat count.
    if (fishCount < 2)
        return playClosing();
    const auto furtherFish = static_cast<unsigned>(fishCount - 1);
    // The repeat count excludes the first run, hence the - 1. With 3 fish one has flown already
    // and two follow at 0.3 and 0.6 seconds; closing starts at 0.6, since the layer and its
    // picture must last until the final flight.
    schedule({this, &CFishingRewardLayer::flyFish}, flightInterval, furtherFish - 1, flightInterval);
    scheduleOnce({this, &CFishingRewardLayer::playClosing}, flightInterval * static_cast<float>(furtherFish));
}

bool CFishingRewardLayer::respondToBackBtn()
{
    onMenuItemClose(nullptr);
    return true;
}

void CFishingRewardLayer::flyFish(float)
{
    CFishingScene* const scene = CFishingScene::getInstance();
    // Closing may come before the picture has loaded, and then no fish flies.
    Sprite* const picture = m_fishIcon ? m_fishIcon->getIcon() : nullptr;
    if (scene && picture)
        scene->spriteFlyAction(picture, picture->getParent()->convertToWorldSpace(picture->getPosition()),
                               picture->getScale(), true);
}

void CFishingRewardLayer::flySpecialReward()
{
    CFishingScene* const scene = CFishingScene::getInstance();
    // There is no icon without a special reward, so this also covers the ordinary catch.
    Sprite* const picture = m_rewardIcon ? m_rewardIcon->getIcon() : nullptr;
    if (!scene || !picture)
        return;
    const Point place = picture->getParent()->convertToWorldSpace(picture->getPosition());
    const auto floatUp = [&](const char* currency)
    { QMAnimation::flyRewards("+" + std::to_string(m_rewardCount) + currency, place, scene); };
    // Currencies rise as text, so 3 coins read "+3 Coins", while a gift flies as its picture.
    // Other types are shown in the panel but do not fly.
    switch (m_rewardType)
    {
    case QMUtils::StoreItemTypeRC:
        return floatUp(" RC");
    case QMUtils::StoreItemTypeCoins:
        return floatUp(" Coins");
    case QMUtils::StoreItemTypeOP:
        return floatUp(" OP");
    case QMUtils::StoreItemTypeGift:
        return scene->spriteFlyAction(picture, place, picture->getScale(), false);
    default:
        return;
    }
}

void CFishingRewardLayer::openNext()
{
    CFishingScene* const scene = CFishingScene::getInstance();
    const CFishingState* const cast = getCast();
    if (!scene || !cast)
        return;
    // One risen level out of the three is enough for the reminder.
    const bool hasLevelUp = cast->getIsCaughtCountLevelup() || cast->getIsTapLevelup() || cast->getIsWeightLevelup();
    CFishingRecordRemindLayer* const reminder = hasLevelUp ? CFishingRecordRemindLayer::create() : nullptr;
    if (reminder)
        scene->addChild(reminder, remindOrder);
    else
        scene->showTip(localized("Fishing_tips_prepare"));
}

void CFishingRewardLayer::playClosing(float)
{
    getMask()->willClose();
    // Without a close sequence nothing would ever report its end, so the layer has to remove
    // itself at once.
    if (m_animations && m_animations->hasSequence("close"))
        m_animations->runAnimationsForSequenceNamed("close");
    else
        removeFromParent();
}

void CFishingRewardLayer::completedAnimationSequenceNamed(const char* name)
{
    // The delegate hears of other sequences too, and only the end of "close" may take the layer
    // away. Removal can destroy the layer, so nothing that uses it should follow.
    if (std::string_view(name) == "close")
        removeFromParent();
}
