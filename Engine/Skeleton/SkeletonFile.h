#pragma once

#include "Engine/Skeleton/SkeletonData.h"

#include <string>
#include <string_view>
#include <unordered_map>

namespace engine
{

/// The pictures of a skeleton by name.
using SkeletonAtlas = std::unordered_map<std::string, SkeletonRegion>;

/// Reads a text atlas and loads its pictures from its own folder. False when the file is unreadable.
///
///     picture: machine.png                    what the regions below lie in
///     body: 0, 0, 128, 64                     x and y of the top left, width and height, in pixels
///     left arm: 130, 0, 60, 20, rotated       width and height are those of the upright picture
bool readSkeletonAtlas(const std::string& path, SkeletonAtlas& into);

/// Reads a skeleton from JSON; all its lengths are multiplied by `scale`.
///
///     { "mix": 0.2,                           seconds in which animations fade into each other
///       "bones": [{ "name": "root" },         parents first; angles are degrees, counter-clockwise
///                 { "name": "arm", "parent": "root", "position": [10, 40], "rotation": 30, "scale": [1, 1] }],
///       "slots": [{ "name": "arm", "bone": "arm", "attachment": "arm", "color": [255, 255, 255, 255],
///                   "additive": false }],     from back to front
///       "skins": { "default": { "arm": {      the first is always worn; slot -> attachments by name
///           "arm": { "region": "left arm", "position": [5, 0], "rotation": 0, "scale": [1, 1], "size": [60, 20],
///                    "color": [255, 255, 255, 255] },
///           "soft": { "kind": "mesh", "region": "left arm", "size": [60, 20], "corners": [[0, 1], [1, 1], [1, 0]],
///                     "triangles": [0, 1, 2], "vertices": [[0, 0], [60, 0], [["arm", 60, 20, 0.5], ["root", 70, 60,
///                     0.5]]] },
///           "hit": { "kind": "boundingBox", "vertices": [[0, 0], [60, 0], [60, 20]] },
///           "hole": { "kind": "clipping", "last": "arm", "vertices": [[0, 0], [60, 0], [60, 20]] } } } },
///       "animations": { "wave": {             keys are [seconds, value] or [seconds, value, ease]
///           "bones": { "arm": { "rotation": [[0, 0, "stepped"], [1, 45, [0.4, 0, 0.6, 1]], [2, 0]],
///                               "position": [[0, [0, 0]]], "scale": [[0, [1, 1]]] } },
///           "slots": { "arm": { "attachment": [[0, "arm"]], "color": [[0, [255, 255, 255, 0]]],
///                               "bend": { "soft": [[0, [[0, 0], [0, 5], [0, 0]]]] } } },
///           "drawOrder": [[0, ["arm"]]],
///           "events": [[0.5, { "name": "knock", "number": 1, "amount": 0.5, "text": "" }]] } } }
///
/// False for anything that a skeleton may not contain; `problem` then says what.
bool readSkeletonJson(std::string_view json, const SkeletonAtlas& atlas, float scale, SkeletonData& into,
                      std::string& problem);

/// Both files at once. Null when one is missing or broken.
Ref<SkeletonData> loadSkeleton(const std::string& json, const std::string& atlas, float scale);

}
