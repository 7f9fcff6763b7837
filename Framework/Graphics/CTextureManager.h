#pragma once

#include <string>

namespace engine
{
struct Rect;
class Sprite;
class Texture;
}

namespace Zentik
{
/// Loads texture sheets, and makes sprites that never lack a picture: a replacement stands in for what is missing.
/// Sheets lie in a directory or, where it has none of that name, on the search paths.
class CTextureManager
{
public:
    virtual ~CTextureManager() = default;

    /// The sheet with its extension, "fx.plist".
    virtual void loadTextureSheet(const char* sheet, const char* directory = nullptr);
    /// The same into the runtime atlas, where sheets may go there.
    virtual void loadTextureSheetToTexSet(const char* sheet, const char* directory = nullptr);
    /// The sheet, with or without its extension.
    virtual void unloadTextureSheet(const char* sheet, const char* directory = nullptr);
    /// The picture, with or without its extension. The directory has no effect.
    virtual void unloadTexture(const char* name, const char* directory = nullptr);

    engine::Sprite* spriteWithFrameNameSafe(const char* frameName);
    engine::Sprite* spriteWithFileNameSafe(const char* fileName);
    /// Puts the picture into the runtime atlas. A missing one may be looked for among the frames.
    engine::Sprite* spriteWithFileNameSafeToTexSet(const char* fileName, bool frameFallback);

    /// The texture with the picture, perhaps the atlas, and where it lies there, in points. Null when it is missing.
    engine::Texture* getTexture2D(const char* fileName, engine::Rect& rect, bool& rotated);
    void setTextureWithFileNameSafeToTexSet(engine::Sprite* sprite, const char* fileName);

    /// Where sheets lie when a call names no directory; null for nowhere. The text must last until it is replaced.
    virtual const char* getCurrentDirectory() const { return m_currentDirectory; }
    virtual void setCurrentDirectory(const char* directory) { m_currentDirectory = directory; }
    /// Whether sheets may go into the runtime atlas.
    virtual bool getPlistToTexEnabled() const { return m_packsSheets; }
    virtual void setPlistToTexEnabled(bool enabled) { m_packsSheets = enabled; }

    const std::string& getMissingTextureReplacement() const { return m_replacement; }
    /// False, and the old one stays, for null.
    bool setMissingTextureReplacement(const char* name);

private:
    const char* m_currentDirectory = nullptr;
    std::string m_replacement = "blank.png";
    bool m_packsSheets = false;
};
}
