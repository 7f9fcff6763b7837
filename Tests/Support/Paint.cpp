/*
 * Turns rows of letters into images, textures and files, and turns what a stage shows back into
 * letters, so that tests can compare pictures as text. Both ways share one table, in which a
 * letter's place is a sum of 1 for red, 2 for green and 4 for blue.
 */
#include "Tests/Support/Paint.h"

#include "Engine/Base/Color.h"
#include "Engine/Render/Image.h"
#include "Engine/Render/Texture.h"
#include "Tests/Support/Stage.h"

#include <cctype>
#include <string_view>

using namespace engine;

namespace
{
/// The place of a letter tells which of red, green and blue are on.
constexpr std::string_view letters = ".RGYBMCW";
}

Image* paintImage(const Painting& rows)
{
    std::vector<uint8_t> pixels;
    for (const std::string& row : rows)
        for (const char letter : row)
        {
            // A "y" is looked up as "Y" at place 3, which is 1 + 2: red and green are on, blue is
            // off.
            const size_t colors = letters.find(static_cast<char>(std::toupper(letter)));
            for (const size_t channel : {1u, 2u, 4u})
                pixels.push_back(colors & channel ? 255 : 0);
            pixels.push_back(letter == '.' ? 0 : std::islower(letter) ? 128 : 255);
        }
    // The first row gives the width, so there must be a row, and all must be equally long.
    return Image::createWithPixels(pixels.data(), static_cast<int>(rows[0].size()), static_cast<int>(rows.size()));
}

Texture* paintTexture(const Painting& rows)
{
    Texture* texture = new Texture;
    autoreleased(texture, texture->initWithImage(paintImage(rows)));
    texture->setAliased();
    return texture;
}

void paintFile(const std::string& path, const Painting& rows)
{
    paintImage(rows)->saveToFile(path);
}

Painting seen(const Stage& stage, int x, int y, int width, int height)
{
    Painting rows;
    // Points count upwards but a painting begins at the top, so the highest row is read first.
    for (int row = height - 1; row >= 0; --row)
    {
        rows.emplace_back();
        for (int column = 0; column < width; ++column)
        {
            const Color4B color =
                stage.pixel(static_cast<float>(x + column) + 0.5f, static_cast<float>(y + row) + 0.5f);
            const auto isOn = [](uint8_t channel) { return channel > 64; };
            const char letter = letters[isOn(color.r) + isOn(color.g) * 2u + isOn(color.b) * 4u];
            // A channel of 128 is on, being above 64, yet below 192, so the letter becomes small.
            // One channel of 192 or more keeps it large.
            const bool isHalf = color.r < 192 && color.g < 192 && color.b < 192;
            rows.back() += isHalf ? static_cast<char>(std::tolower(letter)) : letter;
        }
    }
    return rows;
}
