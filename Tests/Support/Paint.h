#pragma once

#include "Engine/Base/Object.h"

#include <string>
#include <vector>

class Stage;

namespace engine
{
class Image;
class Texture;
}

/// Small pictures written as text, top row first, a letter for each pixel: R, G, B, C, M, Y and W, half transparent as
/// small letters; a dot is empty.
using Painting = std::vector<std::string>;

engine::Image* paintImage(const Painting& rows);
/// Shows sharp pixels at any size.
engine::Texture* paintTexture(const Painting& rows);
/// A PNG file.
void paintFile(const std::string& path, const Painting& rows);

/// What the stage shows in an area with this lower left corner, one letter a point: a small one where it is half
/// bright.
Painting seen(const Stage& stage, int x, int y, int width, int height);
