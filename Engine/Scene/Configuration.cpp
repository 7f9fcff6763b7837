/*
 * Asks the GL driver for its limits and extensions anew with each call, so an answer given before
 * there was a context doesn't stick.
 */
#include "Engine/Scene/Configuration.h"

#include "Engine/Render/GL.h"

#include <GLES2/gl2.h>

namespace engine
{
Configuration* Configuration::instance()
{
    static Configuration* const configuration = new Configuration;
    return configuration;
}

int Configuration::getMaxTextureSize() const
{
    GLint size = 0;
    if (gl::contextId())
        glGetIntegerv(GL_MAX_TEXTURE_SIZE, &size);
    return size;
}

bool Configuration::checkForGLExtension(const std::string& name) const
{
    // An empty name would turn into two spaces, which could match a list with a double space or
    // one that ends in a space.
    const auto* const names = gl::contextId() ? reinterpret_cast<const char*>(glGetString(GL_EXTENSIONS)) : nullptr;
    if (!names || name.empty())
        return false;
    // Whole names only: some begin like others.
    return (' ' + std::string(names) + ' ').find(' ' + name + ' ') != std::string::npos;
}

bool Configuration::supportsPVRTC() const
{
    return checkForGLExtension("GL_IMG_texture_compression_pvrtc");
}
}
