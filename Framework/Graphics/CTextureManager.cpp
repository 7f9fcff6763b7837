/*
 * Turns sheet and picture names into paths, loads or drops what they name, and makes sprites from
 * files or frames. Sheet calls build their path with folderOf(), from the given directory or else
 * the current one. Sprite calls try the engine's caches or files first and end in replace() when
 * nothing is found. The methods that work with the runtime atlas hold an AtlasSwitch while they
 * load.
 */
#include "Framework/Graphics/CTextureManager.h"

#include "Engine/Platform/Log.h"
#include "Engine/Render/Sprite.h"
#include "Engine/Render/SpriteFrameCache.h"
#include "Engine/Render/Texture.h"
#include "Engine/Render/TextureCache.h"
#include "Engine/Render/TextureExtension.h"
#include "Framework/Engine/CEngine.h"
#include "Library/Files/IFileManager.h"
#include "Library/Profiling/CPerfEnterExit.h"
#include "Library/Util/CStringHelper.h"
#include "Library/Util/Text.h"
#include "engine-additions/TextureSet.h"

#include <string_view>

namespace Zentik
{
namespace
{
/// The picture that stands for a missing one, which the log names.
engine::Sprite* replace(const char* missing, const std::string& replacement)
{
    // Logs nothing for a null name, nor when the replacement itself was asked for.
    if (missing && missing != replacement)
        engine::logLine(engine::LogLevel::Error, "texture", "no picture \"%s\"", missing);
    return engine::Sprite::create(replacement);
}

/// The directory with one "/" at its end; empty when there is none.
std::string folderOf(const char* directory, const char* current)
{
    // An empty directory counts like a null one and gives way to the current directory. Null must
    // not reach std::string, hence the "" at the end of the chain.
    std::string folder = CStringHelper::isNullOrEmpty(directory) ? (current ? current : "") : directory;
    if (folder.empty())
        return folder;
    // "fx" and "fx//" both become "fx/", so paths built from either are equal as cache keys. The
    // empty case has returned before, since a lone "/" would point to the root.
    while (folder.ends_with('/'))
        folder.pop_back();
    return folder + '/';
}

/// Many unload a sheet or picture by the name with which they have loaded it.
std::string withoutExtension(const std::string& name, std::string_view extension)
{
    // Takes off one extension at most, so that callers can add it again: "fx.plist" and "fx" both
    // give "fx".
    return name.ends_with(extension) ? name.substr(0, name.size() - extension.size()) : name;
}

// Null is reported as an assertion with the caller's function and line, while an empty name is
// passed over silently. Both make the caller return early.
bool isMissing(const char* name, const char* function, int line)
{
    if (!name)
        engine::reportAssertion("Framework/Graphics/CTextureManager", function, line);
    return CStringHelper::isNullOrEmpty(name);
}
}

void CTextureManager::loadTextureSheet(const char* sheet, const char* directory)
{
    if (CStringHelper::isNullOrEmpty(sheet))
        return;
    const CPerfEnterExit scope("CTextureManager::loadTextureSheet: %s, directory:%s", sheet,
                               directory ? directory : "");
    const std::string folder = folderOf(directory, m_currentDirectory);
    const std::string path = folder + sheet;
    // With the directory "fx" and the sheet "a.plist" this tests "fx/a.plist"; if that does not
    // exist, the bare "a.plist" is left to the search paths. Without a folder the file check is
    // skipped.
    const bool isInFolder = !folder.empty() && getEngine()->getFileManager()->fileExistsAtPath(path.c_str());
    engine::SpriteFrameCache::instance()->addFrames(isInFolder ? path : sheet);
}

void CTextureManager::loadTextureSheetToTexSet(const char* sheet, const char* directory)
{
    // A named local, so that it lives until the method returns and covers the load; a temporary
    // would be gone before it.
    const AtlasSwitch atlas(m_packsSheets);
    loadTextureSheet(sheet, directory);
}

void CTextureManager::unloadTextureSheet(const char* sheet, const char* directory)
{
    if (isMissing(sheet, __func__, __LINE__))
        return;
    const CPerfEnterExit scope("CTextureManager::unloadTextureSheet: %s, directory:%s", sheet,
                               directory ? directory : "");
    // Depends on the current directory at the time of this call, so unload with the directory that
    // was in force when the sheet was loaded. The picture is taken to have the sheet's path and
    // name, with ".png".
    const std::string path = folderOf(directory, m_currentDirectory) + withoutExtension(sheet, ".plist");
    engine::SpriteFrameCache::instance()->removeFrames(path + ".plist");
    engine::TextureCache::instance()->remove(path + ".png");
}

void CTextureManager::unloadTexture(const char* name, const char*)
{
    if (!isMissing(name, __func__, __LINE__))
        engine::TextureCache::instance()->remove(withoutExtension(name, ".png") + ".png");
}

engine::Sprite* CTextureManager::spriteWithFrameNameSafe(const char* frameName)
{
    engine::SpriteFrame* const frame = frameName ? engine::SpriteFrameCache::instance()->frame(frameName) : nullptr;
    return frame ? engine::Sprite::create(frame) : replace(frameName, m_replacement);
}

engine::Sprite* CTextureManager::spriteWithFileNameSafe(const char* fileName)
{
    engine::Sprite* const sprite = fileName ? engine::Sprite::create(fileName) : nullptr;
    return sprite ? sprite : replace(fileName, m_replacement);
}

engine::Sprite* CTextureManager::spriteWithFileNameSafeToTexSet(const char* fileName, bool frameFallback)
{
    const AtlasSwitch atlas;
    if (engine::Sprite* const sprite = fileName ? engine::Sprite::create(fileName) : nullptr)
        return sprite;
    // The file has been tried by now. With the fallback, the search among the frames also does the
    // logging and replacing.
    return frameFallback ? spriteWithFrameNameSafe(fileName) : replace(fileName, m_replacement);
}

engine::Texture* CTextureManager::getTexture2D(const char* fileName, engine::Rect& rect, bool& rotated)
{
    if (!fileName)
        return nullptr;
    const AtlasSwitch atlas;
    engine::TexturePart part;
    // The results go into a local part first, so the caller's rect and rotated keep their values
    // when loading fails.
    engine::Texture* const texture = engine::TextureCache::instance()->load(fileName, &part);
    if (!texture)
        return nullptr;
    rect = part.rect;
    rotated = part.rotated;
    return texture;
}

void CTextureManager::setTextureWithFileNameSafeToTexSet(engine::Sprite* sprite, const char* fileName)
{
    engine::Rect rect;
    bool rotated = false;
    // A null sprite loads nothing. A missing picture leaves the sprite as it was, without a
    // replacement.
    engine::Texture* const texture = sprite ? getTexture2D(fileName, rect, rotated) : nullptr;
    if (!texture)
        return;
    sprite->setTexture(texture);
    // The texture may be an atlas shared with other pictures, so the part and its rotation have to
    // be set along with it.
    sprite->setTextureRect(rect, rotated, rect.size);
}

bool CTextureManager::setMissingTextureReplacement(const char* name)
{
    return assignUnlessNull(m_replacement, name);
}
}
