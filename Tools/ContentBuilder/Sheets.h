#pragma once

#include "Tools/ContentBuilder/Shapes.h"

#include <string>
#include <vector>

/// A sheet as the game reads it: the property list of its frames, and their picture.
struct Sheet
{
    std::string list;
    std::string picture;
};

struct SheetFrame
{
    std::string name;
    Drawing drawing;
    bool hasSlices = false; ///< its nine parts are frames, too, so that it can be stretched between its corners
};

constexpr int sliceCount = 9;
/// The frame of a part, in rows from the top left.
std::string getSliceName(const std::string& frame, int index);

std::string drawPicture(const Drawing& drawing);
/// The same in the form that graphics cards keep compressed, for large pictures.
std::string drawCompressed(const Drawing& drawing);

/// Its picture is a PNG or has the compressed form. Throws std::runtime_error when the frames are too many for one.
Sheet drawSheet(const std::vector<SheetFrame>& frames, bool isCompressed);
