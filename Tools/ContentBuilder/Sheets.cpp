/*
 * Renders SVG drawings with librsvg onto cairo surfaces and gives back the encoded bytes of one
 * picture or of a whole sheet. For a sheet, the frames are first placed in a square that grows
 * until all of them fit, then drawn one by one, each with its edge pixels repeated around it, and
 * finally listed by name and place in a plist. Frames and places are matched by index, so both
 * lists must keep the same order. Failures of drawing or packing leave as exceptions.
 */
#include "Tools/ContentBuilder/Sheets.h"

#include "Tools/ContentBuilder/Emoji.h"
#include "Tools/ContentBuilder/Surface.h"
#include "Tools/PictureCompiler/PkmzEncoder.h"
#include "engine-additions/MaxRectsPacker.h"

#include <librsvg/rsvg.h>
#include <openssl/evp.h>
#include <pugixml.hpp>

#include <algorithm>
#include <cmath>
#include <cstring>
#include <map>
#include <memory>
#include <numeric>
#include <sstream>
#include <stdexcept>

namespace
{
// Each frame has a rim one pixel wide on each side, so between two neighbours there is room for
// the right rim of one and the left rim of the next.
constexpr int gap = 2; ///< pixels between the frames of a sheet: the repeated rim of each

// Cairo clears a new image surface, so whatever no drawing covers stays transparent.
Surface makeSurface(int width, int height)
{
    return Surface(cairo_image_surface_create(CAIRO_FORMAT_ARGB32, width, height));
}

/// An emoji as SVG can hold it.
const std::string& emojiAddress(const std::string& emoji)
{
    // Each picture is encoded once and kept until the program ends. References into a std::map
    // stay valid when more entries are added, so the result can be handed out by reference.
    static std::map<std::string, std::string> known;
    std::string& address = known[emoji];
    if (address.empty())
    {
        const std::string png = emojiPicture(emoji);
        // Base64 makes 4 characters of each 3 bytes begun, and EVP_EncodeBlock adds a zero byte
        // that needs room too: 10 bytes need 4 * 4 + 1 = 17. Its return value leaves that zero
        // out, so the text is then cut to 16.
        std::string text(4 * ((png.size() + 2) / 3) + 1, '\0');
        text.resize(EVP_EncodeBlock(reinterpret_cast<unsigned char*>(text.data()),
                                    reinterpret_cast<const unsigned char*>(png.data()), static_cast<int>(png.size())));
        address = "data:image/png;base64," + text;
    }
    return address;
}

/// Puts the pictures of emoji in the places of their names.
std::string withEmoji(const std::string& svg)
{
    constexpr std::string_view mark = "emoji:";
    std::string text;
    size_t at = 0;
    for (size_t found = svg.find(mark); found != std::string::npos; found = svg.find(mark, at))
    {
        const size_t begin = found + mark.size();
        text.append(svg, at, found - at);
        // The character just before the mark is the opening quote, so single and double quotes
        // both work. The name ends at the next character of the same kind.
        at = svg.find(svg[found - 1], begin); // the closing quote
        text += emojiAddress(svg.substr(begin, at - begin));
    }
    // When a closing quote was not found, `at` is npos, which append would refuse with an
    // exception; limited to the size, it adds nothing.
    return text.append(svg, std::min(at, svg.size()));
}

// Scales the drawing to its width and height, with its upper left corner at x, y of the surface.
void paint(const Drawing& drawing, const Surface& surface, int x, int y)
{
    const std::string svg = withEmoji(drawing.svg);
    GError* problem = nullptr;
    const std::unique_ptr<RsvgHandle, decltype(&g_object_unref)> handle(
        rsvg_handle_new_from_data(reinterpret_cast<const guint8*>(svg.data()), svg.size(), &problem), g_object_unref);
    const std::unique_ptr<cairo_t, decltype(&cairo_destroy)> pen(cairo_create(surface.get()), cairo_destroy);
    const RsvgRectangle place = {double(x), double(y), double(drawing.width), double(drawing.height)};
    // Without the clip, shapes that reach beyond the drawing's own area would paint over
    // neighbouring frames and their rims.
    cairo_rectangle(pen.get(), place.x, place.y, place.width, place.height);
    cairo_clip(pen.get());
    if (handle && rsvg_handle_render_document(handle.get(), pen.get(), &place, &problem))
        return;
    // Either the parser or the renderer has filled `problem` here. The message belongs to the
    // error, so it is copied before the error is freed.
    const std::string reason = problem->message;
    g_error_free(problem);
    throw std::runtime_error("can't be drawn: " + reason);
}

// Adds the drawing's origin to the message, so that a failure can be traced to its source.
void draw(const Drawing& drawing, const Surface& surface, int x, int y)
{
    try
    {
        paint(drawing, surface, x, y);
    }
    catch (const std::exception& problem)
    {
        throw std::runtime_error(drawing.origin + ": " + problem.what());
    }
}

/// Repeats the rim of a frame around it. Without that, the empty pixels beside it would shine through where frames
/// stand side by side and are scaled.
void repeatRim(const Surface& surface, int left, int top, int width, int height)
{
    // Cairo must finish its pending drawing before the pixels are touched directly, and be told
    // afterwards that they changed.
    cairo_surface_flush(surface.get());
    auto* const pixels = reinterpret_cast<uint32_t*>(cairo_image_surface_get_data(surface.get()));
    // The stride counts bytes, and a pixel has 4 of them.
    const int rowPixels = cairo_image_surface_get_stride(surface.get()) / 4;
    const int lastX = cairo_image_surface_get_width(surface.get()) - 1;
    const int lastY = cairo_image_surface_get_height(surface.get()) - 1;
    const auto copy = [&](int x, int y)
    {
        // A frame at the edge of the sheet has no room for a rim on that side.
        if (x < 0 || y < 0 || x > lastX || y > lastY)
            return;
        // Clamping finds the nearest pixel inside the frame, so a corner of the rim takes the
        // frame's corner pixel.
        const int fromX = std::clamp(x, left, left + width - 1);
        const int fromY = std::clamp(y, top, top + height - 1);
        pixels[y * rowPixels + x] = pixels[fromY * rowPixels + fromX];
    };
    for (int x = left - 1; x <= left + width; ++x)
        for (const int y : {top - 1, top + height})
            copy(x, y);
    for (int y = top; y < top + height; ++y)
        for (const int x : {left - 1, left + width})
            copy(x, y);
    cairo_surface_mark_dirty(surface.get());
}

/// The place of each frame in a square of that side; none when it is too small.
std::vector<MaxRectsPacker::Place> pack(const std::vector<SheetFrame>& frames, int side)
{
    // Frames are packed in this order but stored under their own index, as callers expect. The
    // stable sort keeps frames of equal size in their given order, so the same input is packed in
    // the same order each time.
    std::vector<size_t> order(frames.size()); // the largest first
    std::iota(order.begin(), order.end(), size_t(0));
    std::stable_sort(order.begin(), order.end(),
                     [&](size_t a, size_t b)
                     {
                         const Drawing& first = frames[a].drawing;
                         const Drawing& second = frames[b].drawing;
                         return std::max(first.width, first.height) > std::max(second.width, second.height);
                     });

    // Each frame is packed with a gap at its right and lower side, and the last one in a row may
    // let its gap stick out of the square. So a frame 100 wide still fits a side of 100: it takes
    // 102 of 102.
    MaxRectsPacker packer(side + gap);
    std::vector<MaxRectsPacker::Place> places(frames.size());
    for (const size_t i : order)
    {
        const auto place = packer.insert(frames[i].drawing.width + gap, frames[i].drawing.height + gap, false);
        if (!place)
            return {};
        places[i] = *place;
    }
    return places;
}

/// The form that graphics cards keep compressed.
std::string toPkmz(const Surface& surface)
{
    cairo_surface_flush(surface.get());
    const int width = cairo_image_surface_get_width(surface.get());
    const int height = cairo_image_surface_get_height(surface.get());
    const unsigned char* const bytes = cairo_image_surface_get_data(surface.get());
    const auto rowBytes = static_cast<size_t>(cairo_image_surface_get_stride(surface.get()));
    std::vector<uint8_t> pixels;
    for (int y = 0; y < height; ++y)
        for (int x = 0; x < width; ++x)
        {
            // Colours come multiplied by alpha, and in the processor's order of bytes.
            uint32_t pixel = 0;
            std::memcpy(&pixel, bytes + static_cast<size_t>(y) * rowBytes + static_cast<size_t>(x) * 4, 4);
            const uint32_t alpha = pixel >> 24;
            // Written as red, green, blue, then alpha, with the multiplication undone: a channel
            // of 64 at alpha 128 becomes 64 * 255 / 128 = 127. Alpha 0 would divide by zero, so
            // such pixels become black.
            for (const int shift : {16, 8, 0})
                pixels.push_back(static_cast<uint8_t>(alpha ? (pixel >> shift & 0xff) * 255 / alpha : 0));
            pixels.push_back(static_cast<uint8_t>(alpha));
        }
    return encodePkmz(pixels.data(), width, height);
}

// Joins numbers with a comma and a space: 3, 4, 50, 60 give "3, 4, 50, 60".
template <class... Numbers> std::string numbers(int first, Numbers... others)
{
    std::string text = std::to_string(first);
    (text.append(", ").append(std::to_string(others)), ...);
    return text;
}

// A plist dictionary is a flat row of keys, each followed directly by its value, so the order of
// these appends matters.
void listFrame(pugi::xml_node entries, const std::string& name, int x, int y, int width, int height)
{
    entries.append_child("key").text().set(name.c_str());
    pugi::xml_node entry = entries.append_child("dict");
    const auto set = [&entry](const char* key, const std::string& value)
    {
        entry.append_child("key").text().set(key);
        entry.append_child("string").text().set(value.c_str());
    };
    set("frame", numbers(x, y, width, height));
    set("offset", numbers(0, 0));
    set("sourceSize", numbers(width, height));
}

std::string writeList(const std::vector<SheetFrame>& frames, const std::vector<MaxRectsPacker::Place>& places)
{
    pugi::xml_document xml;
    pugi::xml_node list = xml.append_child("plist");
    list.append_attribute("version") = "1.0";
    pugi::xml_node dictionary = list.append_child("dict");
    dictionary.append_child("key").text().set("frames");
    pugi::xml_node entries = dictionary.append_child("dict");
    for (size_t i = 0; i < frames.size(); ++i)
    {
        const Drawing& drawing = frames[i].drawing;
        listFrame(entries, frames[i].name, places[i].x, places[i].y, drawing.width, drawing.height);
        if (!frames[i].hasSlices)
            continue;
        // Slices are named parts of the frame's own area, counted row by row, and take no more
        // room in the sheet. In a frame of 90 by 90, slice 5 lies in column 2 of row 1, at 60, 30
        // from the frame's corner.
        const int width = drawing.width / 3;
        const int height = drawing.height / 3;
        for (int slice = 0; slice < sliceCount; ++slice)
            listFrame(entries, getSliceName(frames[i].name, slice), places[i].x + slice % 3 * width,
                      places[i].y + slice / 3 * height, width, height);
    }
    std::ostringstream out;
    xml.save(out, " ");
    return out.str();
}
}

std::string getSliceName(const std::string& frame, int index)
{
    // Indices start at 0 but names at 1: index 0 of "panel" is "panel 1".
    return frame + " " + std::to_string(index + 1);
}

std::string drawPicture(const Drawing& drawing)
{
    const Surface surface = makeSurface(drawing.width, drawing.height);
    draw(drawing, surface, 0, 0);
    return toPng(surface);
}

std::string drawCompressed(const Drawing& drawing)
{
    const Surface surface = makeSurface(drawing.width, drawing.height);
    draw(drawing, surface, 0, 0);
    return toPkmz(surface);
}

Sheet drawSheet(const std::vector<SheetFrame>& frames, bool isCompressed)
{
    constexpr int most = 4096; ///< what phones can show
    double area = 0;
    for (const SheetFrame& frame : frames)
        area += double(frame.drawing.width + gap) * (frame.drawing.height + gap);
    // The game reads each pixel of a sheet, also the empty ones: the smallest square that holds all frames is worth
    // some tries.
    std::vector<MaxRectsPacker::Place> places;
    // A square much smaller than the summed area can't hold the frames, so the search begins at
    // its root. Each step adds about 2 percent and at least one pixel, such as 500 to 511. An
    // empty or short list from `pack` means another try.
    for (int side = static_cast<int>(std::sqrt(area)); places.size() < frames.size() && side <= most;
         side += 1 + side / 50)
        places = pack(frames, side);
    if (places.size() < frames.size())
        throw std::runtime_error("its pictures are too large for one sheet");

    // The sheet is cut to what the frames really cover, so it need not be square. Starting at 1
    // keeps the surface valid when there are no frames.
    int width = 1;
    int height = 1;
    for (size_t i = 0; i < frames.size(); ++i)
    {
        width = std::max(width, places[i].x + frames[i].drawing.width);
        height = std::max(height, places[i].y + frames[i].drawing.height);
    }
    const Surface surface = makeSurface(width, height);
    for (size_t i = 0; i < frames.size(); ++i)
    {
        const Drawing& drawing = frames[i].drawing;
        draw(drawing, surface, places[i].x, places[i].y);
        repeatRim(surface, places[i].x, places[i].y, drawing.width, drawing.height);
    }
    return {writeList(frames, places), isCompressed ? toPkmz(surface) : toPng(surface)};
}
