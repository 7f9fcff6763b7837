/*
 * Builds the pieces that offers are drawn with: scaled pictures, fitted texts, a discount badge, a
 * row with a price and its icon, and the marks that strike out an old price. The functions keep no
 * state of their own. What one returns is meant for another: addDiscountBadge() gives the label
 * that updateDiscountBadge() changes, and addPriceRow() gives the width that strikePriceRow()
 * covers.
 */
#include "Game/Offers/Promotion/PromotionParts.h"

#include "Engine/Action/Ease.h"
#include "Engine/Action/Flow.h"
#include "Engine/Action/Motion.h"
#include "Engine/Render/Sprite.h"
#include "Engine/Text/Label.h"
#include "Framework/Graphics/CGraphicsContext.h"
#include "Framework/Graphics/CTextureManager.h"
#include "Framework/Localization/CLocalizationManager.h"
#include "Framework/Localization/Localized.h"
#include "Framework/UI/CUIContext.h"
#include "Game/Session/Application/GameApplication.h"
#include "Game/UI/Fx/FX.h"
#include "Game/UI/Text/Captions.h"

#include <algorithm>
#include <cmath>
#include <cstdio>
#include <limits>

using engine::Label;
using engine::Node;
using engine::Size;
using engine::Sprite;

namespace
{
constexpr int pictureTag = 1;

Sprite* addFrame(Node& parent, const char* frame, const engine::Point& place, int zOrder = 0)
{
    Sprite* const sprite = getApp()->getTextureManager()->spriteWithFrameNameSafe(frame);
    sprite->setPosition(place.x, place.y);
    parent.addChild(sprite, zOrder);
    return sprite;
}

std::string getRateText(int rate)
{
    return std::to_string(rate) + "%";
}
}

// The smaller ratio wins, so both sides fit and the shape is kept: a 200 by 100 picture in a 100
// by 100 box gets min(0.5, 1) = 0.5. A sprite without a size keeps its scale, which avoids a
// division by zero.
void fitPromotionPicture(Sprite& sprite, const Size& box)
{
    const Size& size = sprite.getContentSize();
    if (size.width > 0 && size.height > 0)
        sprite.setScale(std::min(box.width / size.width, box.height / size.height));
}

void placePromotionPicture(Node* node, const char* path, const Size& box, const engine::Point& center, int zOrder)
{
    constexpr int spinnerZOrder = 10;
    if (!node)
        return;
    // A path that is null, empty or can't be loaded ends in the waiting animation; a later call
    // with a loadable picture removes it.
    Sprite* const sprite = path && *path ? Sprite::create(path) : nullptr;
    if (!sprite)
    {
        FX::addWaittingAnimation(node, center.x, center.y, 1, spinnerZOrder);
        return;
    }
    FX::delWaittingAnimation(node);
    fitPromotionPicture(*sprite, box);
    sprite->setPosition(center.x, center.y);
    node->addChild(sprite, zOrder, pictureTag);
}

// The design size is adjusted by the graphics context and cut to a whole number, and
// autofitString() gets that as the largest size it may choose.
Label* makePromotionText(const std::string& text, const char* font, float size, float width,
                         const engine::Color3B& color)
{
    const int largest = static_cast<int>(getApp()->getGraphicsContext()->adjustedFontSize(size));
    const int fitting = getApp()->getUIContext()->autofitString(text.c_str(), width, font, largest);
    Label* const label = Label::create(text, font, static_cast<float>(fitting));
    setLetterColor(*label, color);
    return label;
}

// The discount

Label* addDiscountBadge(Node* area, int rate, const DiscountBadge& look)
{
    if (!area)
        return nullptr;
    const char* const font = CFontManager::shareFontManager()->getItemNameFont(12).fontFile;
    const Size& size = area->getContentSize();
    const auto add = [&](const std::string& text, float fontSize, const engine::Point& place)
    {
        // Places and width are parts of the area: in one 200 wide, the default look gives the text
        // floor(200 * 0.6) = 120 and puts the rate at x = 90.
        Label* const label = makePromotionText(text, font, fontSize, std::floor(size.width * look.width), look.color);
        label->setRotation(look.rotation);
        label->setPosition(size.width * place.x, size.height * place.y);
        area->addChild(label);
        return label;
    };
    Label* const rateLabel = add(getRateText(rate), look.rateSize, look.ratePlace);
    add(Zentik::localized("4TimePaymentPanel_discount"), look.wordSize, look.wordPlace);
    return rateLabel;
}

// Fits the new rate into the same width, read from the label's parent, as "100%" needs more room
// than "5%". Pass the look the badge was made with. The word beside it stays as it is.
void updateDiscountBadge(Label* rateLabel, int rate, const DiscountBadge& look)
{
    if (!rateLabel || !rateLabel->getParent())
        return;
    const std::string text = getRateText(rate);
    const float width = std::floor(rateLabel->getParent()->getContentSize().width * look.width);
    const int largest = static_cast<int>(getApp()->getGraphicsContext()->adjustedFontSize(look.rateSize));
    rateLabel->setString(text);
    rateLabel->setFontSize(static_cast<float>(
        getApp()->getUIContext()->autofitString(text.c_str(), width, rateLabel->getFontName().c_str(), largest)));
}

// Prices

PriceRow addPriceRow(Node& area, const std::string& price, const char* icon, float size, float height, float gap,
                     const engine::Color3B& color)
{
    const Zentik::CGraphicsContext& graphics = *getApp()->getGraphicsContext();
    const Size& room = area.getContentSize();
    const float y = room.height * height;
    Label* const label = Label::create(price, CFontManager::shareFontManager()->getStatNumberFont(10).fontFile,
                                       graphics.adjustedFontSize(size));
    label->setColor(color);
    label->setPosition(room.width / 2, y);
    area.addChild(label);
    const Size& text = label->getContentSize();
    if (!icon)
        return {label, text.width};

    // The icon is added at x = 0 only for the moment; its real place depends on its scaled width.
    Sprite* const sprite = addFrame(area, icon, {0, y});
    const float scale = sprite->getContentSize().height > 0 ? text.height / sprite->getContentSize().height : 1;
    const float iconWidth = sprite->getContentSize().width * scale;
    const float width = iconWidth + graphics.adjustedScale(gap) + text.width;
    sprite->setScale(scale);
    // Centers icon, gap and text as one. With a room of 200, an icon of 30, a gap of 10 and a text
    // of 60 the row is 100 wide; the icon's center is at 65 and the text's at 120, so the row
    // spans 50 to 150.
    sprite->setPosition((room.width - width + iconWidth) / 2, y);
    label->setPosition((room.width + width - text.width) / 2, y);
    return {label, width};
}

void strikePriceRow(Node& area, const PriceRow& row, float height)
{
    const Size& room = area.getContentSize();
    Sprite* const line = addFrame(area, "special_image_sale1.png", {room.width / 2, room.height * height}, 1);
    if (line->getContentSize().width > 0)
        line->setScale(row.width / line->getContentSize().width);
}

void strikeOldPrice(Label* price)
{
    using engine::Ease;
    using engine::ScaleTo;
    if (!price)
        return;
    getApp()->getTextureManager()->loadTextureSheet("shopUI.plist");
    const Size& size = price->getContentSize();
    Sprite* const mark = addFrame(*price, "special_sale_no.png", {size.width / 2, size.height / 2}, 1);
    // For a price 120 wide and a mark 60 wide, length is 2: the mark grows from nothing to 4 by 2,
    // waits, then settles at 2 by 1, as wide as the price.
    const float length = size.width / std::max(1.f, mark->getContentSize().width);
    mark->setScale(0);
    mark->runAction(engine::Sequence::create(
        {Ease::create(ScaleTo::create(0.1f, 2 * length, 2), engine::Curve::In, 2), engine::Delay::create(0.1f),
         Ease::create(ScaleTo::create(1.5f, length, 1), engine::Curve::In, 0.01f)}));
}

std::string getPriceText(const std::string& currency, double amount)
{
    // Catches negative amounts too, not just zero.
    if (amount < std::numeric_limits<float>::epsilon())
        return currency + " -.--";
    char number[32];
    std::snprintf(number, sizeof number, "%.2f", amount);
    return currency + " " + number;
}

const char* getOfferText(const char* key, const std::string& value)
{
    return getApp()->getLocalizationManager()->getStringWithString(key, value.c_str());
}
