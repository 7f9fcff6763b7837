#pragma once

#include <filesystem>

class Pictures;

/// Compiles a figure whose parts move, FEATURE/armatures/NAME.json, into the folder NAME of the item resources, where
/// QMAnimationBone finds it:
///
///     { "picture": "96x64 dog-parts",             all parts, in points
///       "regions": { "leg": [70, 0, 10, 18] },    where in it each lies, from the top left: x, y, width, height
///       "bones": {                                from back to front: the region, the point in it around which it
///         "paw": ["leg", [5, 2], [-12, -16]] },   turns, and where that stands. Right and down count up from the
///         ground
///       "animations": {
///         "walk": { "paw": [[0, -25], [12, 25, 0, -3], [24, -25]] } } }
///
/// An animation goes round for ever. Its keys have a frame, of 24 a second, the turn in degrees, clockwise, and how far
/// the bone has moved from its place, if at all.
void compileArmature(const std::filesystem::path& source, const Pictures& pictures,
                     const std::filesystem::path& itemResources);
