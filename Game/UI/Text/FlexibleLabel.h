#pragma once

#include "Engine/Scene/Node.h"
#include "Game/UI/Text/CFontManager.h"

#include <string>

namespace engine
{
class Label;
}

/// The current font while a tagged text is laid out, and the one to which "default" leads back.
struct FontInfo
{
    std::string name;
    int size = 0; ///< points
    engine::Color3B color;
    std::string defaultName;
    int defaultSize = 0; ///< points
    engine::Color3B defaultColor;

    void reset(const CFontManager::fontConfig& font);
    /// Applies one tag. False when its value can't be read.
    bool parseProperty(const std::string& key, const std::string& value);
};

/// Applies a tag such as [fontColor=255,0,0]. False when it was not understood.
bool parseKeyString(const std::string& tag, FontInfo& font);
/// A run of text in the current font.
engine::Label* createLabel(const std::string& text, const FontInfo& font);

/// A text in a box that changes its font, size and colour by tags: [fontName=...], [fontSize=...], [fontColor=r,g,b]
/// and [any=...], each also with the value "default".
class FlexibleLabel : public engine::Node
{
public:
    static FlexibleLabel* create(const char* text, const engine::Size& box,
                                 const CFontManager::fontConfig* font = nullptr);
    bool initWithString(const char* text, const engine::Size& box, const CFontManager::fontConfig* font);

    void setString(const char* text);
    void setFontSize(int size, bool refresh = true);
    void setWordWrap(bool wrap);
    /// 0 left, 1 centre, 2 right.
    void setAlignment(int alignment);
    void refreshContent();

protected:
    void horizonAlign();
    void doAlign(engine::Node* label, int alignment, float containerWidth, float lineWidth);

private:
    class Typesetter;

    engine::Ref<engine::Node> m_container; ///< holds a label for each run, line by line
    std::string m_text;
    FontInfo m_font;
    bool m_wrapsWords = true;
    int m_alignment = 1;
};
