#include "Tools/PictureCompiler/PkmzEncoder.h"

#include <SDL_image.h>

#include <fstream>
#include <iostream>

/// picture-compiler PICTURE OUTPUT: writes the ".pkmz" file of a picture.
int main(int count, char** arguments)
{
    if (count != 3)
    {
        std::cerr << "usage: picture-compiler PICTURE OUTPUT\n";
        return 2;
    }
    SDL_Surface* const loaded = IMG_Load(arguments[1]);
    SDL_Surface* const picture = loaded ? SDL_ConvertSurfaceFormat(loaded, SDL_PIXELFORMAT_RGBA32, 0) : nullptr;
    if (!picture || picture->w > 65532 || picture->h > 65532)
    {
        std::cerr << arguments[1] << ": " << (picture ? "is too large" : SDL_GetError()) << '\n';
        return 1;
    }
    // Rows of four bytes a pixel follow each other without a gap.
    const std::string file = encodePkmz(static_cast<const uint8_t*>(picture->pixels), picture->w, picture->h);
    std::ofstream output(arguments[2], std::ios::binary);
    if (!output.write(file.data(), static_cast<std::streamsize>(file.size())).flush())
    {
        std::cerr << arguments[2] << ": can't be written\n";
        return 1;
    }
    return 0;
}
