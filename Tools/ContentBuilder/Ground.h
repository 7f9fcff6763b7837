#pragma once

#include <filesystem>

class Json;
class Pictures;

/// Writes the ground below a farm, a map and the pictures beside it, from a plan:
///
///     { "size": [960, 784],                       of a piece of ground
///       "pieces": { "g": "meadow 209 240" },      what each letter looks like
///       "waves": { "s": "area white" },           where a piece has moving water, if anywhere
///       "plan": ["sss", "sgs", "sss"],            as many rows as columns, from the far edge to the near one
///       "pictures": "ground_#.pkmz" }             how these are called, with a number each; this when left out
///
/// The game draws isometric maps only, whose tiles stand in diagonals. Half a piece hangs over at the far and the right
/// edge, where no camera comes.
void writeGround(const Json& ground, const Pictures& pictures, const std::filesystem::path& map);
