#pragma once

#include <string>
#include <string_view>

/// Turns a picture's look into SVG. Throws std::runtime_error for a shape or word that the kit doesn't know.
///
/// A look is a size and one or more shapes, the later ones on top of the earlier: "120x120 round paper + emoji 🛒
/// 60". Words after a shape are colours (of the palette, or #rrggbb), emoji and numbers, as each shape takes them.
std::string drawShapes(std::string_view look);
