/*
 * Shows gains and costs, either as words that float up on a strip or as icons that fly to their
 * counters. A list such as "+50 Coins, +2 1203 barn" is cut into entries by parse(); findKind()
 * gives each its way and its picture, and flyTrail() sends a row of fading copies through launch()
 * to the matching FX call. Words become a QMAnimation layer, which showMessage() puts in a free
 * place and which removes itself after its time. Showing anything needs the farm, as its z-order
 * is used and its scene may become the parent.
 */
#include "Game/UI/Animation/QMAnimation.h"

#include "Engine/Action/CallFunction.h"
#include "Engine/Action/Ease.h"
#include "Engine/Action/Fade.h"
#include "Engine/Action/Flow.h"
#include "Engine/Action/Motion.h"
#include "Engine/Render/NineSliceSprite.h"
#include "Engine/Render/SpriteFrame.h"
#include "Engine/Render/SpriteFrameCache.h"
#include "Engine/Scene/Director.h"
#include "Framework/Graphics/AutoRemoveLabel.h"
#include "Framework/Graphics/AutoRemoveSprite.h"
#include "Framework/Graphics/CGraphicsContext.h"
#include "Framework/Graphics/CTextureManager.h"
#include "Framework/Localization/Localized.h"
#include "Game/Common/GlobalData.h"
#include "Game/Common/RewardKind.h"
#include "Game/Common/Scripting/CLuaHelper.h"
#include "Game/Common/StoreData.h"
#include "Game/Common/Util/GameUtil.h"
#include "Game/Farm/Map/GameMap.h"
#include "Game/Farm/Map/LayerPanZoom.h"
#include "Game/Farm/Scene/GameScene.h"
#include "Game/Session/Application/GameApplication.h"
#include "Game/UI/Animation/Trail.h"
#include "Game/UI/Fx/ConstLayer.h"
#include "Game/UI/Fx/FX.h"
#include "Game/UI/Text/Captions.h"
#include "Game/UI/Tip/FreePlace.h"
#include "Game/UI/Widget/IconNodeUtil.h"
#include "Game/UI/Widget/Pieces.h"

#include <algorithm>
#include <cstdlib>
#include <cstring>
#include <iterator>
#include <strings.h>

using engine::Color3B;
using engine::Node;
using engine::Point;
using engine::Size;
using engine::Sprite;

namespace
{
// Fading, rising and the removal of the message all use this time, so that they end together.
constexpr float floatingSeconds = 2.6f;
// showMessage() reserves this height above the strip, because the words will rise into it.
constexpr float floatingWay = 25;
constexpr Color3B black{0, 0, 0};

/// Where a reward flies.
enum class Way
{
    None,
    Experience,
    Resort,
    Development,
    Coins,
    Counter, ///< in the group of counters
    Currency,
    Goods, ///< to the barn or the gift box
    Charm,
    Friendship
};

// How one kind of reward is shown. The texts are not owned: for a kind outside the table, name
// points into the string given to findKind(), which has to live longer than this.
struct Kind
{
    const char* name = nullptr;
    Way way = Way::None;
    Way wayOfSprite = Way::None; ///< when the caller brings the picture
    const char* frame = nullptr; ///< null: that of the reward which is called so
    const char* sheet = nullptr;
};

/// What does not simply fly to its counter as its icon, and what is no reward.
constexpr Kind kinds[] = {
    {"Coins", Way::Coins, Way::Coins},
    {"RC", Way::Currency, Way::Currency},
    {"TC", Way::Currency, Way::Currency},
    {"XP", Way::Experience, Way::Experience},
    {"DP", Way::Development, Way::Development},
    {"DP_UP", Way::Development, Way::None, "icon_dpadd.png"},
    {"RP", Way::Resort, Way::None, "panelui_renqi.png"},
    {"Charm", Way::Charm, Way::None, "icon_charm_2.png"},
    {"neighbours_xp", Way::Friendship, Way::None, "neighbours_qinmidu.png"},
    {"Gasoline", Way::Goods, Way::Goods},
    {"gas", Way::Goods, Way::Goods},
    {"power", Way::Counter, Way::Goods},
    {"pet_exp", Way::None, Way::None, "pet_icon_level3.png"},
    {"pet_sta", Way::None, Way::None, "pet_icon_energy.png"},
    {"nor_fertilizer", Way::None, Way::None},
    {"sup_fertilizer", Way::None, Way::None},
    {"nor_kett", Way::None, Way::None},
    {"sup_kett", Way::None, Way::None},
    {"green_token", Way::None, Way::None},
    {"yellow_token", Way::None, Way::None},
    {"blue_token", Way::None, Way::None},
    {"purple_token", Way::None, Way::None},
    {"red_token", Way::None, Way::None},
    {"wheel_token", Way::None, Way::None},
    {"cruise_token", Way::None, Way::None},
};

/// Without a frame for an item's id.
Kind findKind(const std::string& name)
{
    // Case doesn't matter, so "coins" finds "Coins".
    const auto* const found =
        std::ranges::find_if(kinds, [&name](const Kind& kind) { return !strcasecmp(kind.name, name.c_str()); });
    const RewardKind* const reward = findFlyingReward(name);
    // A name outside the table goes to the counters, but this counts only if a reward lends it a
    // frame below. Without a frame the callers take the name for an item's id.
    Kind kind = found != std::end(kinds) ? *found : Kind{name.c_str(), Way::Counter, Way::Counter};
    if (reward && !kind.frame)
    {
        // A frame from the table wins over the reward's own. Kinds that go to the goods when the
        // caller brings the picture, such as "power", show the picture here, the others the small
        // icon.
        kind.frame = kind.wayOfSprite == Way::Goods ? reward->picture : reward->icon;
        kind.sheet = reward->sheet;
    }
    return kind;
}

// One part of a list: "+2 1203 barn" has the amount "+2", the kind "1203" and the destination
// "barn".
struct Entry
{
    std::string amount;
    std::string kind;
    std::string destination;
};

// Cuts a list at commas, and each part at spaces. With the signs "+-", the text "5 Coins, -3 RC"
// gives "+5" of "Coins" and "-3" of "RC".
std::vector<Entry> parse(const std::string& text, const char* signs)
{
    std::vector<Entry> entries;
    for (std::string part : GameUtil::split(text, ','))
    {
        part.erase(0, part.find_first_not_of(' '));
        std::vector<std::string> words = GameUtil::split(part, ' ');
        // Missing words become empty ones, so that all three can be read below.
        words.resize(std::max<size_t>(words.size(), 3));
        // Parts without an amount are dropped. Others rely on this when they look at the first
        // character of an amount.
        if (words[0].empty())
            continue;
        // An amount without one of the signs counts as a gain. "x5" stays as it is only where the
        // caller allows an x; otherwise it becomes "+x5".
        if (!std::strchr(signs, words[0].front()))
            words[0].insert(0, "+");
        entries.push_back({words[0], words[1], words[2]});
    }
    return entries;
}

constexpr int trailLength = std::size(trail);

struct Timing
{
    float delay;
    float show;
    bool sound;
};

Timing timingOf(int copy)
{
    const float lag = 0.04f * static_cast<float>(copy);
    return {0.5f + lag, copy ? 1.5f + lag : 0, copy == trailLength - 1};
}

// Takes over the frame and the scale, but not the place or the children. The caller has to set the
// position.
Sprite* copyOf(const Sprite& picture)
{
    auto* const copy = engine::autoreleased(new AutoRemoveSprite);
    copy->initWithFrame(picture.getDisplayFrame());
    copy->setScaleX(picture.getScaleX());
    copy->setScaleY(picture.getScaleY());
    return copy;
}

// The label is a child of the icon and so flies, scales and goes with it. It starts a little right
// of the icon's middle and stands on its lower edge.
void addAmount(Sprite* icon, const std::string& amount, const Color3B& color)
{
    const CFontManager::fontConfig font = CFontManager::shareFontManager()->getTabTitleFont(13);
    engine::Label* const label = engine::Label::create(amount, font.fontFile, static_cast<float>(font.size));
    const Size& size = label->getContentSize();
    label->setColor(color);
    if (Sprite* const outline = FX::createStrokeFx(label, 1, black, 255))
    {
        outline->setPosition(size.width / 2, size.height / 2);
        // Below 0 the outline is drawn behind the letters.
        label->addChild(outline, -1);
    }
    label->setAnchorPoint({0, 0.5f});
    label->setPosition(icon->getContentSize().width / 2 + getApp()->getGraphicsContext()->adjustedX(16),
                       size.height / 2);
    icon->addChild(label);
}

/// Copy 0 tells the amount.
Sprite* makeCopy(const Sprite& icon, int copy, const Entry& entry, const Color3B& color)
{
    Sprite* const sprite = copyOf(icon);
    if (copy == 0)
        addAmount(sprite, entry.amount, color);
    return sprite;
}

Sprite* makeItemIcon(int itemId)
{
    Sprite* const icon = IconNodeUtil::createItemSprite(itemId, true);
    // Without a picture of the item a blank one takes its place, so that the amount can still be
    // shown on it.
    if (!icon)
        return getApp()->getTextureManager()->spriteWithFileNameSafe("blank.png");
    // This is 60 pixels in points. At a content scale of 2 it is 30, and an icon of 60 by 40 is
    // scaled by the smaller of 0.5 and 0.75, which makes it 30 by 20.
    const float most = 60 / engine::Director::instance()->getContentScaleFactor();
    const Size& size = icon->getContentSize();
    if (size.width > most && size.height > most)
        icon->setScale(std::min(most / size.width, most / size.height));
    return icon;
}

Sprite* makeIcon(const Kind& kind, const std::string& name)
{
    if (!kind.frame)
        return makeItemIcon(std::atoi(name.c_str()));
    // The sheet has to be loaded before the cache is asked for a frame, as the frame may come from
    // it.
    if (kind.sheet)
        getApp()->getTextureManager()->loadTextureSheet(kind.sheet);
    engine::SpriteFrame* const frame = engine::SpriteFrameCache::instance()->frame(kind.frame);
    // An unknown frame gives an empty sprite, so the amount still flies.
    return frame ? Sprite::create(frame) : Sprite::create();
}

/// Null when nothing flies.
Sprite* launch(Way way, Sprite* sprite, const Entry& entry, const Point& from, int copy)
{
    // The trail table gives the opacity at the start and at the end for each copy.
    const auto& [start, end] = trail[copy];
    const auto [delay, show, sound] = timingOf(copy);
    const char* const kind = entry.kind.c_str();
    switch (way)
    {
    case Way::Experience:
        return FX::moveToExpIcon(sprite, from.x, from.y, start, end, delay, show, sound);
    case Way::Resort:
        // Replaces the scale that came with the copy.
        sprite->setScale(0.7f);
        return FX::moveToResortPoint(sprite, from.x, from.y, start, end, delay, show);
    case Way::Development:
        return FX::moveToDp(sprite, from.x, from.y, start, end, delay, show);
    case Way::Coins:
        return FX::moveToGoldIcon(sprite, from.x, from.y, start, end, delay, show, sound);
    case Way::Counter:
        return FX::moveToOPIcon(sprite, from.x, from.y, start, end, delay, show, kind, sound);
    case Way::Currency:
        return FX::moveToRCIcon(sprite, from.x, from.y, start, end, delay, show, kind, sound);
    case Way::Goods:
        // Only the exact word "barn" leads to the barn. Anything else, and no word at all, means
        // the gift box.
        return entry.destination == "barn" ? FX::moveToBarn(sprite, from.x, from.y, start, end, delay, show)
                                           : FX::moveToGiftBox(sprite, from.x, from.y, start, end, delay, show);
    case Way::Charm:
        return FX::moveToCharmIcon(sprite, from.x - getApp()->getGraphicsContext()->adjustedX(20), from.y, start, end,
                                   delay, show, sound);
    case Way::Friendship:
        return FX::moveToFriendXPIcon(sprite, from.x, from.y, start, end, delay, show, sound);
    default:
        return nullptr;
    }
}

// Sends one copy of the icon for each entry of the trail table, and the first carries the amount.
// The icon is only a pattern and is never added itself. Without a way nothing is made.
void flyTrail(Way way, const Sprite& icon, const Entry& entry, const Point& from, const Color3B& color, Node* parent,
              int zOrder)
{
    for (int i = 0; way != Way::None && i < trailLength; ++i)
        if (Sprite* const flying = launch(way, makeCopy(icon, i, entry, color), entry, from, i))
            parent->addChild(flying, zOrder);
}

/// An item that only a script knows how to keep.
bool isRareSeeds(int itemId)
{
    return itemId > 0 && isRareSeedsPlant(GlobalData::instance()->getStoreData(itemId));
}

// Hands the flight to a Lua function, with the item, the starting point and the finished sprite.
// Nothing is added to a scene on this side.
void flyToRareSeeds(int itemId, const Point& from, Sprite* sprite)
{
    CLuaHelper::executeGlobalFunction(
        "rare_seeds/controller.lua", "RareController_playFlyToRareAnimation",
        {itemId, static_cast<double>(from.x), static_cast<double>(from.y), engine::LuaValue(sprite, "Sprite")});
}

/// Effects stand just over the farm, below panels.
int farmZOrder()
{
    return GameScene::sharedInstance()->getPanZoomLayer()->getZOrder();
}

// farmZOrder() uses the pan and zoom layer without a check, so this has to be asked first. The
// third farm counts as there even without a map layer.
bool isFarmThere()
{
    const GameScene* const farm = GameScene::sharedInstance();
    return farm->getPanZoomLayer() && (farm->getGameMapLayer() || farm->getOwnerScene() == SceneTypeThirdFarm);
}

/// It is one text, though it may look like a list.
bool isPlain(const std::string& text)
{
    return text == Zentik::localized("AUTOMATION_ON_MESSAGE");
}

// Shows the entries of a list. Costs and pet values float up from the point, while gains fly off
// from places side by side.
void showList(const std::string& text, const Point& point, const Color3B& color, Node* node, bool onOverlay, int zOrder)
{
    Zentik::CTextureManager* const textures = getApp()->getTextureManager();
    textures->loadTextureSheet("general.plist");
    textures->loadTextureSheet("panelui.plist");
    const float step = getApp()->getGraphicsContext()->adjustedY(30);
    float floated = 0;
    std::vector<Entry> entries = parse(text, "+-");
    // Entries without a kind must go before the width is counted, or the row would not be centred.
    std::erase_if(entries, [](const Entry& entry) { return entry.kind.empty(); });
    // Several begin side by side, so that all amounts can be read.
    const float width = getApp()->getGraphicsContext()->adjustedX(wayToNextReward);
    // The start lies one step left of the first place, because the loop moves on before it uses
    // the place. With two entries, a width of 40 and the point at 100, it is 40, and the entries
    // begin at 80 and 120, evenly around 100.
    Point from(point.x - width * static_cast<float>(entries.size()) / 2 - width / 2, point.y);
    for (const Entry& entry : entries)
    {
        from.x += width;
        const Kind kind = findKind(entry.kind);
        // A reward with a frame is no item, and 0 keeps it from being taken for rare seeds.
        const int itemId = kind.frame ? 0 : std::atoi(entry.kind.c_str());
        const engine::Ref<Sprite> icon = makeIcon(kind, entry.kind);
        // These have no counter to fly to. They rise over the point itself, each one step higher
        // than the last, so that their amounts don't cover each other.
        if (entry.amount.front() == '-' || entry.kind.find("pet") != std::string::npos)
        {
            Sprite* const sprite = FX::moveUpAndDisappear(makeCopy(*icon, 0, entry, color), point.x,
                                                          point.y + step * floated++, 2 * step, 0);
            // The overlay matters only for what floats up. Flying icons are added to the node.
            if (onOverlay)
                ConstLayer::sharedInstance()->addChild(sprite);
            else
                GameScene::sharedInstance()->addChild(sprite, farmZOrder());
            continue;
        }
        if (isRareSeeds(itemId))
            return flyToRareSeeds(itemId, from, makeCopy(*icon, 0, entry, color));
        // A word that is neither a known reward nor a positive id gets no way, and nothing flies
        // for it.
        const Way way = kind.frame ? kind.way : itemId > 0 ? Way::Goods : Way::None;
        flyTrail(way, *icon, entry, from, color, node, zOrder >= 1 ? zOrder : farmZOrder());
    }
}
}

// The rewards are white and read as a list, and what floats up goes on the overlay.
void QMAnimation::flyRewards(const std::string& rewards, const Point& from, Node* node, int zOrder)
{
    showAnimatedLabel(rewards, from, {255, 255, 255}, node, true, true, zOrder);
}

void QMAnimation::showSpent(const std::string& costs, const Point& place)
{
    flyRewards(costs, place, ConstLayer::sharedInstance());
}

void QMAnimation::showAnimatedLabel(const std::string& text, const Point& point, const Color3B& color, Node* node)
{
    if (node && isFarmThere())
        showMessage(text, point, color, *node, BIGGER_ZORDER);
}

void QMAnimation::showAnimatedLabel(const std::string& text, const Point& point, const Color3B& color, Node* node,
                                    bool isList, bool onOverlay, int zOrder)
{
    // A hidden node shows nothing, unlike in the shorter call above, which asks only for a node
    // and the farm.
    if (!node || !node->isVisible() || node->getHide() || !isFarmThere())
        return;
    if (!isList || isPlain(text))
        showMessage(text, point, color, *node, zOrder);
    else
        showList(text, point, color, node, onOverlay, zOrder);
}

void QMAnimation::showAnimatedLabel(const std::string& text, const Point& point, const Color3B& color, Node* node,
                                    Sprite* sprite, int zOrder)
{
    if (!node || !sprite || !isFarmThere())
        return;
    if (isPlain(text))
        return showMessage(text, point, color, *node, zOrder);
    getApp()->getTextureManager()->loadTextureSheet("general.plist");
    // Each entry is a copy, as its destination is changed below. The signs include x, so "x3"
    // keeps its form.
    for (Entry entry : parse(text, "+-x"))
    {
        const Kind kind = findKind(entry.kind);
        const Way goods = std::atoi(entry.kind.c_str()) > 0 ? Way::Goods : Way::None;
        // With a picture from the caller, goods go to the gift box even if the text names the
        // barn.
        entry.destination.clear();
        flyTrail(kind.frame ? kind.wayOfSprite : goods, *sprite, entry, point, color, node,
                 zOrder >= 1 ? zOrder : farmZOrder());
    }
}

// Flies the caller's picture between two given points instead of to a counter. Only the first
// entry's amount is shown, and its kind plays no part.
void QMAnimation::showAnimatedLabel(const std::string& text, const Point& from, const Point& to, const Color3B& color,
                                    Node* node, Sprite* sprite, engine::CallFunction* callback, int zOrder)
{
    const std::vector<Entry> entries = parse(text, "+-x");
    if (!sprite || entries.empty() || !isFarmThere())
        return;
    for (int i = 0; i < trailLength; ++i)
    {
        const auto [delay, show, isLast] = timingOf(i);
        Sprite* const copy = makeCopy(*sprite, i, entries.front(), color);
        // The callback goes with the last copy, so that it is not called once for each copy of the
        // trail.
        FX::moveToAction(copy, from, to, trail[i].startOpacity, trail[i].endOpacity, delay, show,
                         isLast ? callback : nullptr, "");
        (node ? node : GameScene::sharedInstance())->addChild(copy, zOrder >= 1 ? zOrder : farmZOrder());
    }
}

/// No words cover others, a counter or a button, and the same ones don't stand beside each other twice.
void QMAnimation::showMessage(const std::string& text, const Point& point, const Color3B& color, Node& node, int zOrder)
{
    QMAnimation* const message = engine::make<QMAnimation>(text, point, color);
    // The room covers the strip and its rise. A strip 20 high with its middle at 100 needs 20 + 25
    // = 45, around a middle of 112.5.
    const Size size(message->m_place.size.width, message->m_place.size.height + floatingWay);
    const Point middle(message->m_place.midX(), message->m_place.midY() + floatingWay / 2);
    for (engine::Object* const child : *node.getChildren())
        if (auto* const other = dynamic_cast<QMAnimation*>(child); other && other->m_text == text)
        {
            // m_place is where the other strip began inside its own layer. The layer's y adds the
            // shift that it got when it was placed, but not how far it has risen since.
            const Point way = Point(other->m_place.midX(), other->m_place.midY() + other->getPositionY()) - middle;
            if (std::abs(way.x) < size.width && std::abs(way.y) < 2 * size.height)
                other->removeFromParent();
        }
    node.addChild(message, zOrder);
    const Point wanted = node.convertToWorldSpace(middle);
    // Only the height changes. If the wanted middle is at 300 and the free one at 340, the whole
    // layer moves up by 40, and m_place stays as it was.
    message->setPositionY(findFreePlace(*message, size, wanted, 2 * size.height).y - wanted.y);
}

bool QMAnimation::init(const std::string& text, const Point& point, const Color3B& color)
{
    if (!Layer::init())
        return false;
    const CFontManager::fontConfig font = CFontManager::shareFontManager()->getTabTitleFont(13);
    auto* const label = engine::autoreleased(new AutoRemoveLabel);
    label->initWithString(text, font.fontFile, static_cast<float>(font.size));
    const float window = engine::Director::instance()->getWindowSize().width;
    const float widest = window * 0.75f;
    // Longer text is wrapped at three quarters of the window, which also leaves room for the strip
    // and its margins in the clamp below.
    if (label->getContentSize().width > widest)
        label->setDimensions({widest, 0});
    label->setColor(color);
    engine::NineSliceSprite* const strip = makeStrip(wordsOf(*label));
    constexpr float margin = 8; ///< from the screen's sides
    const float nearest = strip->getContentSize().width / 2 + adjusted(margin);
    // In a window 1000 wide, a strip of 300 with a margin of 8 keeps its middle between 158 and
    // 842, so that neither end leaves the screen. std::clamp needs the lower limit to be no
    // greater than the upper.
    label->setPosition(std::clamp(point.x, nearest, window - nearest), point.y);
    strip->setPosition(label->getPosition());
    // The strip lies at -2, the outline at -1 and the words at 0, so they are drawn in this order.
    addChild(strip, -2);
    m_text = text;
    // Taken before the strip starts to swell and rise, so that it holds the size and place at
    // rest.
    m_place = strip->getBoundingBox();
    rise(strip);

    if (const Sprite* const outline = FX::createStrokeFx(label, 1, black, 255))
    {
        Sprite* const behind = copyOf(*outline);
        behind->setPosition(label->getPosition());
        addChild(behind, -1);
        rise(behind);
    }
    addChild(label);
    rise(label);
    // Removes the whole layer once its parts have faded.
    runAction(engine::Sequence::create({engine::Delay::create(floatingSeconds), engine::RemoveSelf::create()}));
    return true;
}

// Strip, outline and words each get the same actions, and so move as one. A part added without
// this call would stay behind and not fade.
void QMAnimation::rise(Node* node)
{
    constexpr float swelling = 0.25f;
    // The swelling is relative to the node's own scale, and ends on it after two steps of 0.25 s.
    const float x = node->getScaleX();
    const float y = node->getScaleY();
    node->runAction(engine::Sequence::create(
        {engine::ScaleTo::create(swelling, 1.1f * x, 1.1f * y), engine::ScaleTo::create(swelling, x, y)}));
    // Most of the way it stays readable.
    node->runAction(engine::Ease::create(engine::FadeTo::create(floatingSeconds, 0), engine::Curve::In, 4));
    // A relative move, so each part keeps its own starting point.
    node->runAction(engine::MoveBy::create(floatingSeconds, {0, floatingWay}));
}
