/*
 * Builds and runs the parts that cookbook tiles share, while subclasses choose the layout through
 * initCell. A tile starts empty and lazyInit fills it once; addBackground has to come first,
 * because it sets the size the other parts are placed by, and m_background then marks the tile as
 * filled. Pictures are set at once if a path is at hand, or later through the download signal.
 * While on the scene the tile also listens for favourite changes, and a dish with a time limit
 * counts down each second until the panel is told to drop it. Touches shrink the tile and let it
 * grow back.
 */
#include "Game/Houses/Kitchen/KitchenCookbookCell.h"

#include "Engine/Action/Ease.h"
#include "Engine/Action/Motion.h"
#include "Engine/Render/Sprite.h"
#include "Engine/Text/Label.h"
#include "Framework/Localization/CLocalizationManager.h"
#include "Framework/UI/CUIContext.h"
#include "Game/Common/CControllerManager.h"
#include "Game/Common/Event/CQMEventCenter.h"
#include "Game/Common/GlobalData.h"
#include "Game/Common/PlayerData.h"
#include "Game/Common/StoreData.h"
#include "Game/Goods/Barn/BarnController.h"
#include "Game/Houses/Kitchen/Cookbook.h"
#include "Game/Houses/Kitchen/KitchenConfig.h"
#include "Game/Houses/Kitchen/KitchenCookbookLayer.h"
#include "Game/Houses/Kitchen/KitchenPanels.h"
#include "Game/Houses/Kitchen/KitchenUtil.h"
#include "Game/Session/Application/GameApplication.h"
#include "Game/UI/Scroll/CPageScrollView.h"
#include "Game/UI/Text/CFontManager.h"
#include "Game/UI/Text/Captions.h"
#include "Game/UI/Widget/Pieces.h"

#include <algorithm>
#include <cstdlib>

using engine::Label;
using engine::Point;
using engine::Size;
using engine::Sprite;

namespace
{
// Tags by which parts are found again later: updateNum looks up the count, and addOrRemoveMask the
// mask and its two lines.
enum Part : int
{
    PartBackground = 0,
    PartName = 1,
    PartMask = 101,
    PartMaskCaption = 102,
    PartMaskLevel = 103,
    PartCount = 128
};

enum Depth : int
{
    DepthIcon = 2,
    DepthFavoriteSign = 3,
    DepthTime = 5,
    DepthMask = 10,
    DepthMaskText = 11
};

/// The name stands that far below the tile's top, the count at that part of its height. The dish has the room between.
constexpr float nameDepth = 9;
constexpr float countHeight = 0.15f;

constexpr int pressTag = 126;
constexpr int releaseTag = 127;
constexpr float pressedScale = 0.8f;
// A press or release that starts partway takes a matching share of this time.
constexpr float pressSeconds = 0.1f; ///< for the whole way

// Whole units are rounded down, and each unit starts at two: 20 days show as 2 weeks, 13 days as
// 13 days. Below two days the hours aren't split into days, so 97200 seconds give 27H:00M:00S. The
// hours reach 47 at most, which keeps them within two digits.
std::string getTimeText(int64_t seconds)
{
    constexpr int64_t day = 86400;
    constexpr int64_t week = 7 * day;
    const Zentik::CLocalizationManager& texts = *getApp()->getLocalizationManager();
    if (seconds >= 2 * week)
        return texts.getStringWithInt("kitchen_limit_weeks", static_cast<int>(seconds / week));
    if (seconds >= 2 * day)
        return texts.getStringWithInt("kitchen_limit_days", static_cast<int>(seconds / day));
    const auto twoDigits = [](int64_t number) { return std::to_string(number / 10) + std::to_string(number % 10); };
    return twoDigits(seconds / 3600) + "H:" + twoDigits(seconds / 60 % 60) + "M:" + twoDigits(seconds % 60) + "S";
}
}

KitchenCookbookCell::KitchenCookbookCell(const Cookbook& cookbook)
    : m_cookbook(&cookbook), m_cookbookId(cookbook.getId())
{
}

KitchenCookbookCell::~KitchenCookbookCell() = default;

bool KitchenCookbookCell::init(const engine::MenuHandler& tapped)
{
    return initWithHandler(tapped);
}

Size KitchenCookbookCell::getBgPanelSize()
{
    return makeSprite("kitchenpanel_7_1.png")->getContentSize();
}

void KitchenCookbookCell::lazyInit()
{
    // The flag is set before initCell runs, so a call made from within it does nothing.
    if (!std::exchange(m_isInited, true))
        initCell();
}

void KitchenCookbookCell::setPageView(CPageScrollView* pageView)
{
    m_pageView = pageView;
}

void KitchenCookbookCell::setCookbookLayer(KitchenCookbookLayer* panel)
{
    m_panel = panel;
}

void KitchenCookbookCell::onEnter()
{
    MenuItem::onEnter();
    getApp()->getEventCenter()->imageResourceDownloaded.connect(this, &KitchenCookbookCell::internetImageReady);
    getApp()->getEventCenter()->sigFavoriteCookbookChanged.connect(this, &KitchenCookbookCell::likeCookbook);
    // The label exists once a tile with a time limit has been filled, so this restarts the
    // countdown for a tile that enters the scene again.
    if (m_timeLabel)
        schedule({this, &KitchenCookbookCell::cookbookCountDown}, 1);
}

void KitchenCookbookCell::onExit()
{
    // Undoes what onEnter connected, so that a tile that leaves and comes back isn't connected
    // twice.
    getApp()->getEventCenter()->imageResourceDownloaded.disconnect(this);
    getApp()->getEventCenter()->sigFavoriteCookbookChanged.disconnect(this);
    MenuItem::onExit();
}

// What both kinds of tiles show

void KitchenCookbookCell::addBackground(const char* frame, const Size& size)
{
    setContentSize(size);
    setAnchorPoint({0.5f, 0.5f});
    Sprite* const background = makeSprite(frame);
    const Size& picture = background->getContentSize();
    // Width and height are stretched separately, so the picture fills the tile even when their
    // proportions differ.
    background->setScaleX(size.width / picture.width);
    background->setScaleY(size.height / picture.height);
    background->setPosition(size.width / 2, size.height / 2);
    addChild(background, 0, PartBackground);
    m_background = background;
}

void KitchenCookbookCell::addName(float width)
{
    // A dish without store data gets an empty name, and the label is still made.
    const StoreData* const dish = GlobalData::instance()->getStoreData(m_cookbook->getProduct());
    const CFontManager::fontConfig font = CFontManager::shareFontManager()->getItemNameFont(10);
    const std::string name = getApp()->getUIContext()->ellipsisUTF8String(dish ? dish->getName().c_str() : "", width,
                                                                          font.fontFile, font.size);
    Label* const label = Label::create(name, font.fontFile, static_cast<float>(font.size));
    label->setColor(font.color);
    label->setPosition(0.5f * getContentSize().width, getContentSize().height - kitchen::scaled(nameDepth));
    addChild(label, 1, PartName);
}

void KitchenCookbookCell::addUtensilFrame()
{
    // An id below 1 means that no tool is needed. The frame then stays null, which loadIcon and
    // internetImageReady check before they touch the tool's picture.
    if (m_cookbook->getUtensil() < 1)
        return;
    constexpr float side = 22;
    constexpr float toCorner = 15;
    Sprite* const frame = makeSprite("panel_white.png");
    frame->setScale(kitchen::scaled(side) / frame->getContentSize().width);
    frame->setPosition(kitchen::scaled(toCorner), kitchen::scaled(toCorner));
    addChild(frame, 1);
    m_utensilFrame = frame;
}

void KitchenCookbookCell::addBarnCount(const Point& iconPlace, const Point& countPlace)
{
    Sprite* const icon = makeSprite("icon_barn.png");
    icon->setScale(0.6f);
    icon->setPosition(iconPlace);
    addChild(icon, 1);

    constexpr float width = 35;
    constexpr float height = 15;
    const CFontManager::fontConfig font = CFontManager::shareFontManager()->getSubStatNumberFont();
    // The label gets a fixed box because updateNum fits the number to the label's width. It starts
    // empty and is filled by the call below.
    Label* const count = Label::create("", font.fontFile, static_cast<float>(font.size),
                                       {kitchen::scaled(width), kitchen::scaled(height)},
                                       engine::HorizontalAlignment::Left, engine::VerticalAlignment::Center);
    count->setColor(font.color);
    count->setPosition(countPlace);
    addChild(count, 1, PartCount);
    updateNum();
}

void KitchenCookbookCell::updateNum()
{
    // Before the tile is filled there is no label with this tag, so the call is harmless then.
    auto* const label = dynamic_cast<Label*>(childByTag(PartCount));
    if (!label)
        return;
    const std::string count =
        std::to_string(controllers()->getBarnController()->getCountOfAllScene(m_cookbook->getProduct()));
    const CFontManager::fontConfig font = CFontManager::shareFontManager()->getSubStatNumberFont();
    // The fit starts from the font's full size each time, so a number that gets shorter can grow
    // again.
    label->setFontSize(static_cast<float>(getApp()->getUIContext()->autofitString(
        count.c_str(), 0.9f * label->getContentSize().width, font.fontFile, font.size)));
    label->setString(count);
}

// Compares the lock with the mask on show and acts when they differ, so repeated calls add nothing
// twice. For a cookbook of level 10, a player at level 9 gets the mask and false; the first call
// at level 10 removes it and returns true, the next returns false.
bool KitchenCookbookCell::addOrRemoveMask()
{
    if (!m_background)
        return false;
    const bool isLocked = GlobalData::instance()->getPlayerData()->getLevel() < m_cookbook->getUnlockLevel();
    const bool hadMask = childByTag(PartMask);
    if (isLocked == hadMask)
        return false;
    if (!isLocked)
    {
        // The two lines of text are children of the tile, not of the mask, so each has to be
        // removed by its own tag.
        for (const int tag : {PartMask, PartMaskCaption, PartMaskLevel})
            removeChildByTag(tag);
        return true;
    }

    const Size& size = getContentSize();
    Sprite* const mask = makeSprite("kitchenpanel_9.png");
    mask->setScaleX(size.width / mask->getContentSize().width);
    mask->setScaleY(size.height / mask->getContentSize().height);
    mask->setPosition(size.width / 2 + kitchen::scaled(1.5f), size.height / 2 + kitchen::scaled(1));
    addChild(mask, DepthMask, PartMask);

    // The font is taken by value, so turning it white doesn't affect the caller's copy.
    const auto addLine = [this, &size](const std::string& text, CFontManager::fontConfig font, float height, int tag)
    {
        font.color = {255, 255, 255};
        Label* const label = makeCaption(text, font, {0.9f * size.width, 0.2f * size.height});
        label->setPosition(0.5f * size.width, height * size.height);
        addChild(label, DepthMaskText, tag);
    };
    const Zentik::CLocalizationManager& texts = *getApp()->getLocalizationManager();
    CFontManager* const fonts = CFontManager::shareFontManager();
    addLine(texts.getString("level_requires"), fonts->getLimitTextFont(false), 0.6f, PartMaskCaption);
    addLine(texts.getStringWithInt("level_needed", m_cookbook->getUnlockLevel()), fonts->getLimitLevelFont(false), 0.4f,
            PartMaskLevel);
    return false;
}

// Pictures

void KitchenCookbookCell::loadIcon()
{
    if (m_background)
        trySetItemIcon(this, m_dishIcon, m_cookbook->getProduct());
    if (m_utensilFrame)
        trySetItemIcon(m_utensilFrame.get(), m_utensilIcon, m_cookbook->getUtensil());
}

void KitchenCookbookCell::trySetItemIcon(engine::Node* node, engine::Weak<Sprite>& icon, int itemId)
{
    // Without a path the picture is left as it is; internetImageReady puts it in when a download
    // with this id arrives.
    if (const char* const path = requestIcon(node, icon, itemId, false))
        setItemIcon(node, icon, path, itemId != m_cookbook->getUtensil());
}

void KitchenCookbookCell::setItemIcon(engine::Node* node, engine::Weak<Sprite>& icon, const char* path, bool large)
{
    Sprite* const picture = replaceIcon(node, icon, path);
    if (!picture)
        return;
    const Size& size = picture->getContentSize();
    if (large)
    {
        // The dish is centred between the count and the name, with half a line kept free at each.
        // With a scale of 1 and a cell 80 wide and 100 high, the bottom is 15 + 7 = 22 and the top
        // 100 - 9 - 7 = 84. A picture 100 wide and 124 high gets the smaller of 0.68 and 0.5, so
        // its height fills the 62 between them, around 53.
        const Size& cell = getContentSize();
        const float halfLine = kitchen::scaled(7);
        const float bottom = countHeight * cell.height + halfLine;
        const float top = cell.height - kitchen::scaled(nameDepth) - halfLine;
        picture->setScale(std::min(0.85f * cell.width / size.width, (top - bottom) / size.height));
        picture->setPositionY((bottom + top) / 2);
    }
    else
    {
        // The frame has a scale of its own.
        const float side = kitchen::scaled(18) / node->getScale();
        // Dividing by the frame's scale cancels it: at 0.5 a side of 18 becomes 36 in the frame's
        // units and shows as 18. Both sides are set, so the picture is made square.
        picture->setScaleX(side / size.width);
        picture->setScaleY(side / size.height);
    }
    picture->setZOrder(DepthIcon);
}

void KitchenCookbookCell::internetImageReady(const char* path, const char* name, const char*)
{
    // The name carries the item id as text. A null name or one that doesn't start with a number
    // gives 0 and is dropped, and so are ids that this tile doesn't show.
    const int id = name ? std::atoi(name) : 0;
    if (id < 1 || !m_background)
        return;
    if (id == m_cookbook->getProduct())
        setItemIcon(this, m_dishIcon, path, true);
    else if (id == m_cookbook->getUtensil() && m_utensilFrame)
        setItemIcon(m_utensilFrame.get(), m_utensilIcon, path, false);
}

// Dishes that are offered for some time only

void KitchenCookbookCell::addTimeLabelForTimeLimitedCookbook(bool finalProduct)
{
    // Asks whether there is a value, not how large it is. A limit that has already run out passes,
    // and the first countdown below deals with it.
    if (!m_background || !KitchenUtil::getSecondsLeft(GlobalData::instance()->getStoreData(m_cookbook->getProduct())))
        return;
    Sprite* const clock = makeSprite("kitchenpanel_time.png");
    addChild(clock, DepthTime);
    m_timeSprite = clock;
    const CFontManager::fontConfig font = CFontManager::shareFontManager()->getSubStatNumberFont();
    Label* const label = Label::create("", font.fontFile, static_cast<float>(font.size));
    label->setColor(font.color);
    label->setPosition(0.46f * clock->getContentSize().width, 0.63f * clock->getContentSize().height);
    clock->addChild(label);
    m_timeLabel = label;
    // Subclasses place the clock through m_timeSprite, so it has to be set before this call.
    setTimeSpritePosition(finalProduct);
    schedule({this, &KitchenCookbookCell::cookbookCountDown}, 1);
    // Called at once, since the timer would leave the label empty for the first second.
    cookbookCountDown();
}

void KitchenCookbookCell::cookbookCountDown(float)
{
    // A dish that no longer has a limit is treated like one whose time is over. Zero seconds still
    // count as time left and are shown.
    const int64_t seconds =
        KitchenUtil::getSecondsLeft(GlobalData::instance()->getStoreData(m_cookbook->getProduct())).value_or(-1);
    if (seconds < 0)
    {
        unschedule({this, &KitchenCookbookCell::cookbookCountDown});
        // The call is given this tile to delete, so nothing of the tile is used after it.
        if (m_panel)
            m_panel->deleteTLCookbookAndRearrange(this);
        return;
    }
    const std::string text = getTimeText(seconds);
    const CFontManager::fontConfig font = CFontManager::shareFontManager()->getSubStatNumberFont();
    // Keeps the smallest size needed so far, so the text doesn't change size back and forth as
    // digits change: after 12 and then 10 it stays at 10, even if the next text would fit at 12.
    m_smallestTimeSize = std::min(
        m_smallestTimeSize, getApp()->getUIContext()->autofitString(
                                text.c_str(), 0.85f * m_timeSprite->getContentSize().width, font.fontFile, font.size));
    m_timeLabel->setFontSize(static_cast<float>(m_smallestTimeSize));
    m_timeLabel->setString(text);
}

// Favourites

void KitchenCookbookCell::showFavoriteSignAt(const Point& place)
{
    // The config decides, not the caller. The sign is made the first time the cookbook is found to
    // be a favourite, and from then on it is shown or hidden. The place is given in parts of the
    // tile's size, so 0.5 is the middle.
    const bool isFavorite = kitchen::config().isFavoriteCookbook(m_cookbookId);
    if (!m_favoriteSign && isFavorite)
    {
        Sprite* const sign = makeSprite("kitchenbutton_like0.png");
        sign->setScale(0.6f);
        sign->setPosition(place.x * getContentSize().width, place.y * getContentSize().height);
        addChild(sign, DepthFavoriteSign);
        m_favoriteSign = sign;
    }
    if (m_favoriteSign)
        m_favoriteSign->setVisible(isFavorite);
}

void KitchenCookbookCell::hideSign()
{
    if (m_favoriteSign)
        m_favoriteSign->setVisible(false);
}

// Under the finger

void KitchenCookbookCell::selected()
{
    MenuItem::selected();
    // The page can begin to scroll after the finger went down, so the drag is watched for as long
    // as the tile is selected.
    schedule({this, &KitchenCookbookCell::unselectWhenDragged});
    if ((m_pageView && m_pageView->isTouchMove()) || actionByTag(pressTag))
        return;
    // A release still under way would change the scale against the press.
    stopActionsByTag(releaseTag);
    // The time follows the distance left: from full size the way is 0.2 and takes 0.1 seconds,
    // from 0.9 it is 0.1 and takes 0.05. That keeps an interrupted press from slowing down.
    const float way = getScale() - pressedScale;
    if (way <= 0.01f)
        return;
    engine::Action* const press = engine::Ease::create(
        engine::ScaleTo::create(way / (1 - pressedScale) * pressSeconds, pressedScale), engine::Curve::Out, 2);
    press->setTag(pressTag);
    runAction(press);
}

void KitchenCookbookCell::unselected()
{
    MenuItem::unselected();
    unschedule({this, &KitchenCookbookCell::unselectWhenDragged});
    if (!m_pageView)
        return;
    // The press is stopped before the scale is read, so the way back is measured from where the
    // tile came to rest.
    stopActionsByTag(pressTag);
    const float way = 1 - getScale();
    if (actionByTag(releaseTag) || way <= 0.01f)
        return;
    engine::Action* const release =
        engine::Ease::create(engine::ScaleTo::create(way / (1 - pressedScale) * pressSeconds, 1), engine::Curve::In, 2);
    release->setTag(releaseTag);
    runAction(release);
}

void KitchenCookbookCell::unselectWhenDragged(float)
{
    // unselected also ends this check, so it fires once for a drag.
    if (m_pageView && m_pageView->isTouchMove())
        unselected();
}
