#pragma once

#include <cairo.h>

#include <memory>
#include <string>

struct DestroySurface
{
    void operator()(cairo_surface_t* surface) const { cairo_surface_destroy(surface); }
};

/// Pixels to draw on.
using Surface = std::unique_ptr<cairo_surface_t, DestroySurface>;

/// Throws std::runtime_error when there is nothing to write.
std::string toPng(const Surface& surface);
