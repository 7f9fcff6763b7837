/*
 * Maps requested names to shared textures. load() resolves a name through the aliases, or else
 * through the extension and Files, returns the entry under that path or has read() fill a new
 * texture, then records alias and entry. The extension may map the path, read the file itself or
 * hand out a part of a larger texture, which gets no entry here. Textures made by load() carry a
 * callback that runs read() again on the same object, so pointers to them survive a lost GL
 * context.
 */
#include "Engine/Render/TextureCache.h"

#include "Engine/Base/Dictionary.h"
#include "Engine/Files/Files.h"
#include "Engine/Platform/Log.h"
#include "Engine/Render/EtcTexture.h"
#include "Engine/Render/Image.h"
#include "Engine/Render/Texture.h"
#include "Engine/Render/TextureExtension.h"

namespace engine
{
namespace
{
constexpr int lastingLevel = 3; ///< what is loaded at this hold level stays

size_t bytesOf(const Texture& texture)
{
    // Widened before multiplying, so that large sizes don't overflow int. 1024 x 512 at 16 bits
    // gives 1048576 bytes.
    return size_t(texture.getPixelsWide()) * size_t(texture.getPixelsHigh()) * size_t(texture.getBitsPerPixel()) / 8;
}

bool fillFromPkm(Texture& texture, const std::string& path)
{
    PkmFile file;
    if (!file.read(path))
        return false;
    if (EtcTexture::isSupported())
    {
        EtcTexture compressed;
        const std::string_view blocks = file.blocks();
        if (compressed.genETCTexture(file.width, file.height, static_cast<int>(blocks.size()), blocks.data(),
                                     path.c_str()))
            return texture.initWithName(compressed.takeName(), file.width, file.height, EtcTexture::bitsPerPixel);
    }
    // Reached without ETC support and also when the compressed upload fails. The blocks are then
    // decoded in memory to three bytes a pixel.
    const std::vector<uint8_t> pixels = EtcTexture::decode(file.blocks(), file.width, file.height);
    return texture.initWithPixels(pixels.data(), PixelFormat::RGB888, file.width, file.height,
                                  Size(static_cast<float>(file.width), static_cast<float>(file.height)));
}
}

TextureCache* TextureCache::instance()
{
    static TextureCache* const only = new TextureCache;
    return only;
}

TextureCache::TextureCache() : m_extension(new TextureExtension) {}

void TextureCache::setExtension(std::unique_ptr<TextureExtension> extension)
{
    // m_extension is never null, which lets the other methods call it unchecked.
    m_extension = extension ? std::move(extension) : std::make_unique<TextureExtension>();
}

std::string TextureCache::resolve(const std::string& path)
{
    const auto known = m_aliases.find(path);
    // A known alias wins, so mapPath() and Files are asked only about names without one. A changed
    // mapping shows once the alias is forgotten.
    return known == m_aliases.end() ? Files::fullPath(m_extension->mapPath(path)) : known->second;
}

Texture* TextureCache::load(const std::string& path, TexturePart* part)
{
    if (path.empty())
        return nullptr;
    if (part)
        if (Texture* const shared = m_extension->findPart(path, *part))
            return shared;

    const std::string resolved = resolve(path);
    const auto known = m_entries.find(resolved);
    Texture* texture = known == m_entries.end() ? nullptr : known->second.texture.get();
    if (!texture)
    {
        const Ref<Texture> fresh = Ref<Texture>::adopt(new Texture);
        if (!read(resolved, *fresh, part ? &path : nullptr))
            return nullptr;
        // read() also succeeds when the extension took the picture, and then the new texture may
        // be empty. Asking again finds the part, and the new texture is dropped without an entry.
        if (part)
            if (Texture* const shared = m_extension->findPart(path, *part))
                return shared;
        fresh->setRestore(
            [resolved](Texture& lost)
            {
                // No shared name is passed, so the extension isn't offered the picture again and
                // the lost texture itself gets filled.
                TextureCache* const cache = TextureCache::instance();
                cache->read(cache->restorePath(resolved), lost, nullptr);
            });
        m_entries[resolved].texture = fresh;
        texture = fresh;
    }
    // Done on a hit too: two names that resolve to one path share one entry, each through its own
    // alias.
    m_aliases[path] = resolved;
    // Or-ed, so a later load at a lower level doesn't take the hold away.
    m_entries[resolved].held |= m_holdLevel == lastingLevel;
    if (part)
        *part = {texture, Rect(Point(), texture->getContentSize()), false};
    return texture;
}

/// Fills a texture from a file. A picture with a name to share it by is offered to the extension first, and then the
/// texture may stay empty.
bool TextureCache::read(const std::string& resolved, Texture& into, const std::string* sharedName)
{
    // Whoever loads a farm, or comes back to one, reads all its pictures in one frame: each must go before the next.
    const AutoreleasePool pool;
    // The extension's answer is final: when it claims a file and fails, the engine's own readers
    // aren't tried.
    if (m_extension->readsTexture(resolved))
        return m_extension->loadTexture(resolved, into);
    if (resolved.ends_with(".etc.ccz"))
        return fillFromPkm(into, resolved);
    Image* const image = Image::create(resolved);
    if (!image)
        return false;
    // The extension must come first, because initWithImage() with true takes the pixels out of the
    // image.
    return (sharedName && m_extension->insertImage(*sharedName, *image)) || into.initWithImage(image, true);
}

Image* TextureCache::loadImage(const std::string& path)
{
    return path.empty() ? nullptr : Image::create(Files::fullPath(m_extension->mapPath(path)));
}

Texture* TextureCache::add(Image* image, const std::string& key)
{
    if (Texture* const known = get(key))
        return known;
    const Ref<Texture> texture = Ref<Texture>::adopt(new Texture);
    if (!texture->initWithImage(image))
        return nullptr;
    // The key stands for itself as its resolved path, so get() and remove() find the entry without
    // mapping it.
    m_aliases[key] = key;
    m_entries[key] = {texture, m_holdLevel == lastingLevel};
    return texture;
}

Texture* TextureCache::get(const std::string& key)
{
    const auto found = m_entries.find(resolve(key));
    return found == m_entries.end() ? nullptr : found->second.texture.get();
}

Dictionary* TextureCache::snapshot()
{
    Dictionary* const all = Dictionary::create();
    for (const auto& [path, entry] : m_entries)
        all->setObject(entry.texture, path);
    return all;
}

void TextureCache::remove(const std::string& key)
{
    forget(resolve(key));
}

void TextureCache::forget(const std::string& resolved)
{
    // Every name for this path goes, not just the one asked for. The string must not be a
    // reference into m_aliases, which is erased while it is still compared; resolve() returns a
    // copy.
    std::erase_if(m_aliases, [&](const auto& alias) { return alias.second == resolved; });
    m_entries.erase(resolved);
}

void TextureCache::removeAll()
{
    m_aliases.clear();
    m_entries.clear();
}

void TextureCache::removeUnused()
{
    // A count of 1 means that the cache is the only owner. Entries go first, since the aliases are
    // then checked against what is left.
    std::erase_if(m_entries,
                  [](const auto& entry) { return !entry.second.held && entry.second.texture->getRetainCount() == 1; });
    std::erase_if(m_aliases, [this](const auto& alias) { return !m_entries.count(alias.second); });
}

void TextureCache::releaseUnusedTexMemory()
{
    removeUnused();
}

void TextureCache::reloadAll()
{
    Texture::restoreAll();
}

void TextureCache::changeRestoreFolder(const std::string& from, const std::string& to)
{
    // An empty prefix would match every path.
    if (!from.empty())
        m_restoreFolders[from] = to;
}

std::string TextureCache::restorePath(const std::string& path) const
{
    for (const auto& [from, to] : m_restoreFolders)
        if (path.starts_with(from))
            return to + path.substr(from.size());
    return path;
}

void TextureCache::logContents()
{
    size_t total = 0;
    for (const auto& [path, entry] : m_entries)
    {
        const Texture& texture = *entry.texture;
        const size_t bytes = bytesOf(texture);
        total += bytes;
        logLine(LogLevel::Info, "TextureCache", "%s: %d x %d, %d bits, %zu KB, %d owners", path.c_str(),
                texture.getPixelsWide(), texture.getPixelsHigh(), texture.getBitsPerPixel(), bytes / 1024,
                texture.getRetainCount());
    }
    // Rounded down from the byte sum, so it can exceed the sum of the lines: two textures of 1536
    // bytes show 1 KB each, but 3 KB here.
    logLine(LogLevel::Info, "TextureCache", "%zu textures, %zu KB", m_entries.size(), total / 1024);
}

double TextureCache::getUsage() const
{
    size_t total = 0;
    for (const auto& [path, entry] : m_entries)
        total += bytesOf(*entry.texture);
    return static_cast<double>(total) / (1024 * 1024);
}
}
