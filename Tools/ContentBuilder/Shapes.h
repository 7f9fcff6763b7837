#pragma once

#include "Engine/Base/Geometry.h"

#include <map>
#include <span>
#include <string>
#include <string_view>

class ShapePen;
class ShapeWords;

/// A picture as SVG, where href="emoji:🌽" stands for the picture of an emoji.
struct Drawing
{
    int width = 0;
    int height = 0;
    std::string svg;
    std::string origin = ""; ///< whose picture it is, for messages
};

/// Draws a look, "120x120 round paper 🛒": a size, and a shape with its colours, numbers, emoji and "texts". More
/// shapes may follow, each after a "+" and on top of the earlier ones. What they take is told at each shape. Beside the
/// kit there are the content's own shapes: SVG files by their names, which have a viewBox and no size. Where an emoji
/// can stand, ":nail:" shows the own shape "nail", and one that is named by an emoji takes its place everywhere.
/// Such a file shows any look by <image href="look:190x170 barn slate" width="320" height="286"/>.
/// "360x320 @2 house" is a house of 180x160 with twice as many pixels.
///
/// Throws std::runtime_error for a shape or word that nobody knows, and for a shape that shows itself.
Drawing drawLook(std::string_view look, const std::map<std::string, std::string>& ownShapes);

/// A shape of the kit fills the whole picture.
struct Shape
{
    std::string_view name;
    void (*draw)(ShapePen& pen, ShapeWords& words);
};

/// Panels, buttons, bars and signs.
extern const std::span<const Shape> widgetShapes;
/// Stars, light and what else shines or moves.
extern const std::span<const Shape> effectShapes;
/// What stands on the farm.
extern const std::span<const Shape> farmShapes;
/// The land below the farms, and what grows wild on it.
extern const std::span<const Shape> groundShapes;
/// Houses, and what makes a bakery or a café of one.
extern const std::span<const Shape> houseShapes;

/// Where a house in a picture of that size has its sign, or has room for a small one, from the top left corner. Other
/// looks have it over their middle.
engine::Point findSign(std::string_view look, int width, int height);
/// The width of all signs, on houses of the usual size.
inline constexpr int signSize = 36;
