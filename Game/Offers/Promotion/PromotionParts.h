#pragma once

#include "Engine/Base/Color.h"
#include "Engine/Base/Geometry.h"
#include "Game/UI/Text/CFontManager.h"

#include <string>

namespace engine
{
class Label;
class Node;
class Sprite;
}

// What the panels of offers have in common. Places are parts of the area's size, sizes are those of the design.

/// The box gets the sprite as large as it fits there.
void fitPromotionPicture(engine::Sprite& sprite, const engine::Size& box);
/// Fits a picture into a box around a point of a node. Something turns there while there is no picture.
void placePromotionPicture(engine::Node* node, const char* path, const engine::Size& box, const engine::Point& center,
                           int zOrder);

/// A text without a parent, as large as fits the width, and no larger than the size.
engine::Label* makePromotionText(const std::string& text, const char* font, float size, float width,
                                 const engine::Color3B& color);

/// How "40%" stands over "off" in the corner of an offer.
struct DiscountBadge
{
    float rateSize = 35;
    float wordSize = 25;
    float width = 0.6f;
    float rotation = -20;
    engine::Color3B color{244, 238, 0};
    engine::Point ratePlace{0.45f, 0.6f};
    engine::Point wordPlace{0.55f, 0.3f};
};
/// Gives the label with the rate; null without an area.
engine::Label* addDiscountBadge(engine::Node* area, int rate, const DiscountBadge& look = {});
void updateDiscountBadge(engine::Label* rateLabel, int rate, const DiscountBadge& look);

/// A price with the icon of its currency before it, in the middle of a row.
struct PriceRow
{
    engine::Label* label;
    float width; ///< with the icon
};
/// Without an icon for null.
PriceRow addPriceRow(engine::Node& area, const std::string& price, const char* icon, float size, float height,
                     float gap, const engine::Color3B& color);
/// A line through the row.
void strikePriceRow(engine::Node& area, const PriceRow& row, float height);
/// A cross falls onto the old price. Null is ignored.
void strikeOldPrice(engine::Label* price);

/// "$ 4.99". An amount that the store hasn't told yet is "-.--".
std::string getPriceText(const std::string& currency, double amount);
/// The text for a key with its single parameter.
const char* getOfferText(const char* key, const std::string& value);
