#pragma once

#include "Engine/Base/Object.h"

#include <memory>
#include <string>
#include <unordered_map>

namespace engine
{
class Dictionary;
class Image;
class Texture;
class TextureExtension;
struct TexturePart;

/// Pictures loaded from files, each once, by the name asked for and by the resolved path.
class TextureCache
{
public:
    static TextureCache* instance();

    /// Null when there is no such picture. Who passes a part also takes a piece of a larger texture.
    Texture* load(const std::string& path, TexturePart* part = nullptr);
    /// Decodes a picture and keeps nothing.
    Image* loadImage(const std::string& path);
    Texture* add(Image* image, const std::string& key);
    Texture* get(const std::string& key);
    /// Path to texture.
    Dictionary* snapshot();

    // Removing only forgets: who shows a texture keeps it, and the next load reads the file again.
    void remove(const std::string& key);
    void removeAll();
    void removeUnused();
    void releaseUnusedTexMemory();

    /// Fills every living texture again, after a lost GL context.
    void reloadAll();
    /// Lets reloadAll read below another folder the files that were loaded from the first.
    void changeRestoreFolder(const std::string& from, const std::string& to);
    void logContents();
    /// Megabytes that its textures take.
    double getUsage() const;

    /// The cache takes ownership. Null restores the default extension, which adds nothing.
    void setExtension(std::unique_ptr<TextureExtension> extension);
    TextureExtension& extension() { return *m_extension; }

    /// Textures loaded at hold level 3 survive the two clean-ups of unused ones.
    void setHoldLevel(int level) { m_holdLevel = level; }
    int getHoldLevel() const { return m_holdLevel; }

    // When the game drops unused textures is its own affair. The cache keeps the server's limit for it.
    void setUsageLimit(int megabytes) { m_usageLimit = megabytes; }
    int getUsageLimit() const { return m_usageLimit; }
    void setMemoryCheck(bool on) { m_memoryCheck = on; }
    bool isMemoryCheck() const { return m_memoryCheck; }

    // Without effect, for their callers.
    void setCacheRoot(const std::string& /*folder*/) {}
    void setMemoryLeft(int) {}

private:
    struct Entry
    {
        Ref<Texture> texture;
        bool held = false;
    };

    TextureCache();
    std::string resolve(const std::string& path);
    bool read(const std::string& resolved, Texture& into, const std::string* sharedName);
    void forget(const std::string& resolved);
    std::string restorePath(const std::string& path) const;

    std::unordered_map<std::string, Entry> m_entries;       ///< by resolved path
    std::unordered_map<std::string, std::string> m_aliases; ///< name asked for to resolved path
    std::unordered_map<std::string, std::string> m_restoreFolders;
    std::unique_ptr<TextureExtension> m_extension;
    int m_holdLevel = 1;
    int m_usageLimit = 0; ///< megabytes
    bool m_memoryCheck = false;
};
}
