#pragma once

#include <filesystem>

class Pictures;

/// Compiles a figure whose parts move, FEATURE/armatures/NAME.json, into the folder NAME of the item resources, where
/// QMAnimationBone finds it:
///
///     { "picture": "96x64 dog-parts",             all parts, in points
///       "regions": { "leg": [70, 0, 10, 18] },    each part from the top left: x, y, width, height
///       "bones": { "paw": ["leg", [5, 2], [-12, -16]] },
///       "animations": { "walk": { "paw": [[0, -25], [12, 25, 0, -3], [24, -25]] } } }
///
/// Bones stand from back to front. Each has a region, the point in it around which it turns, and where that point is:
/// to the right of the figure's foot, and below it.
///
/// An animation goes round for ever. Its keys have a frame, of 24 a second, the turn in degrees, clockwise, and how far
/// the bone has moved from its place, if at all.
void compileArmature(const std::filesystem::path& source, const Pictures& pictures,
                     const std::filesystem::path& itemResources);
