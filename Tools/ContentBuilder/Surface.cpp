/*
 * Encodes a cairo surface as a PNG in memory: cairo hands over the bytes in pieces, and each is
 * appended to one string.
 */
#include "Tools/ContentBuilder/Surface.h"

#include <stdexcept>

std::string toPng(const Surface& surface)
{
    std::string png;
    // Captures nothing, since cairo takes a plain function pointer; the string comes through `to`.
    const auto append = [](void* to, const unsigned char* bytes, unsigned int length)
    {
        static_cast<std::string*>(to)->append(reinterpret_cast<const char*>(bytes), length);
        return CAIRO_STATUS_SUCCESS;
    };
    const cairo_status_t status = cairo_surface_write_to_png_stream(surface.get(), append, &png);
    if (status != CAIRO_STATUS_SUCCESS)
        throw std::runtime_error(std::string("a picture can't be written: ") + cairo_status_to_string(status));
    return png;
}
