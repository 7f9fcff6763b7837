/*
 * Lays out one page of the gift tips: a dividing picture, an icon on either side of it and a
 * caption below. init picks places and scales by page, as shares of the cell's size, and has
 * addIcon draw each icon as one sprite or three. The caption text comes from the panel. On the
 * reset page, clock digits are added onto the first icon.
 */
#include "Game/Players/SendGifts/CSendGiftTipsCell.h"

#include "Engine/Render/Sprite.h"
#include "Engine/Render/SpriteFrameCache.h"
#include "Engine/Text/Label.h"
#include "Game/Players/SendGifts/CSendGiftTipsLayer.h"
#include "Game/UI/Text/CFontManager.h"
#include "Game/UI/Text/Captions.h"

using engine::Point;
using engine::Sprite;

namespace
{
enum Page : int
{
    PageSend = 0,
    PageAsk = 1,
    PageReset = 2,
    PageMoreNeighbors = 3
};
constexpr int threeSprites = 3;

/// The last one, or null for an unknown frame.
Sprite* addSprite(engine::Node& page, const std::string& frame, const Point& place, float scale,
                  const Point& anchor = {0.5f, 0.5f})
{
    engine::SpriteFrame* const picture = engine::SpriteFrameCache::instance()->frame(frame);
    if (!picture)
        return nullptr;
    Sprite* const sprite = Sprite::create(picture);
    sprite->setAnchorPoint(anchor);
    sprite->setPosition(place);
    sprite->setScale(scale);
    page.addChild(sprite);
    return sprite;
}

Sprite* addIcon(engine::Node& page, const std::string& frame, const Point& place, float scale, int kind)
{
    if (kind != threeSprites)
        return addSprite(page, frame, place, scale);
    // A small crowd.
    addSprite(page, frame, place, scale, {1, 1});
    // All three share one place, and only their anchors spread them: the first two meet it with
    // opposite corners, side by side, and the third with the middle of its facing edge.
    addSprite(page, frame, place, scale, {0, 1});
    return addSprite(page, frame, place, scale, {0.5f, 0});
}

/// Reads "00 24 00 00".
void addClockDigits(Sprite& icon)
{
    constexpr char digits[] = "00240000";
    const engine::Size& size = icon.getContentSize();
    const CFontManager::fontConfig font = CFontManager::shareFontManager()->getSubStatNumberFont();
    // A share of the icon's width, as is each step. Digits within a pair are 0.103 apart and pairs
    // 0.133, which leaves room between them: 0.09, 0.193, 0.326, 0.429 and so on to 0.901.
    float x = 0.09f;
    // Ends at the text's closing null character; the digit '0' is not zero as a character and
    // doesn't stop it.
    for (int i = 0; digits[i]; ++i)
    {
        if (i > 0)
            x += i % 2 ? 0.103f : 0.133f;
        engine::Label* const label =
            engine::Label::create(std::string(1, digits[i]), font.fontFile, static_cast<float>(font.size));
        label->setColor({0, 0, 0});
        label->setPosition(x * size.width, 0.34f * size.height);
        icon.addChild(label);
    }
}
}

CSendGiftTipsCell* CSendGiftTipsCell::create(CSendGiftTipsLayer* panel, int page, const engine::Size& size,
                                             const std::string& firstIcon, const std::string& secondIcon, int iconKind)
{
    return engine::make<CSendGiftTipsCell>(panel, page, size, firstIcon, secondIcon, iconKind);
}

bool CSendGiftTipsCell::init(CSendGiftTipsLayer* panel, int page, const engine::Size& size,
                             const std::string& firstIcon, const std::string& secondIcon, int iconKind)
{
    // The panel is needed for the caption further down.
    if (!panel || !Layer::init())
        return false;
    setContentSize(size);
    const float height = 0.6f * size.height;
    addSprite(*this, "do_panel_line1.png", {(page == PageReset ? 0.53f : 0.5f) * size.width, height}, 1);
    // The reset page moves its first icon and the divider to the right: in a cell 400 wide, the
    // icon is at 120 instead of 100 and the divider at 212 instead of 200. The send page alone
    // sets the icon at 0.57 of the height, not 0.6.
    const Point first((page == PageReset ? 0.3f : 0.25f) * size.width, page == PageSend ? 0.57f * size.height : height);
    Sprite* const icon = addIcon(*this, firstIcon, first, page == PageSend ? 0.9f : 1, iconKind);
    // The icon is null when its frame is unknown. The digits are its children, so they are placed
    // within it and move along.
    if (icon && page == PageReset)
        addClockDigits(*icon);
    const float secondScale = page == PageAsk ? 1.8f : page == PageMoreNeighbors ? 0.5f : 1;
    addIcon(*this, secondIcon, {0.75f * size.width, height}, secondScale, iconKind);

    const CFontManager::fontConfig font = CFontManager::shareFontManager()->getBodyTextFont(false);
    addCaption(this, panel->getTipsStr(page), {font.fontFile, font.size, {155, 75, 15}},
               {0.5f * size.width, 0.2f * size.height}, 0.9f * size.width);
    return true;
}
