/*
 * Checks that a picture's size is found from the bytes of its file, be it whole, cut short or of
 * an unknown kind.
 */
#include "Engine/Render/PictureSize.h"

#include "Engine/Files/Files.h"
#include "Engine/Render/Image.h"

#include <gtest/gtest.h>

using namespace engine;

namespace
{
std::string sizeOf(std::string_view file)
{
    const std::optional<PictureSize> size = readPictureSize(file);
    return size ? std::to_string(size->width) + " x " + std::to_string(size->height) : "unknown";
}
}

TEST(PictureSize, StandsInTheHeadOfEachKind)
{
    // A width of 300 needs two bytes; the low one alone would read as 44.
    const std::vector<uint8_t> pixels(300 * 2 * 4, 255);
    for (const char* const name : {"a.png", "a.jpg"})
    {
        const std::string path = Files::getWritablePath() + name;
        ASSERT_TRUE(Image::createWithPixels(pixels.data(), 300, 2)->saveToFile(path));
        std::string file;
        ASSERT_TRUE(Files::read(path, file));
        EXPECT_EQ(sizeOf(file), "300 x 2") << name;
        for (const size_t length : {1u, 3u, 19u, 100u})
            sizeOf(std::string_view(file).substr(0, length)); // must not read behind the end
    }

    // Its whole is 2 x 3, but its first frame is larger. Two colours and a comment come before.
    using namespace std::literals;
    // The suffix s keeps the zero bytes, at which a plain literal would end. The expected size
    // takes the larger of each side, 16384 from the frame and 3 from the whole.
    const std::string gif = "GIF89a\2\0\3\0\x80\0\0rgbrgb!\xfe\2hi\0,\0\0\0\0\0\x40\1\0"s;
    EXPECT_EQ(sizeOf(gif), "16384 x 3");
    EXPECT_EQ(sizeOf(gif.substr(0, 20)), "unknown");
    EXPECT_EQ(sizeOf("<svg width='9'/>"), "unknown");
}
