#pragma once

#include "Engine/Base/Color.h"

#include <string>

/// Font, size and colour for each role of text, fitted to the device and the language.
class CFontManager
{
public:
    struct fontConfig
    {
        const char* fontFile = "";
        int size = 0; ///< points
        engine::Color3B color;
    };

    static CFontManager* shareFontManager();

    /// Chooses the fonts that depend on the language. Texts on screen keep theirs.
    void genCustomFont(const std::string& language);

    /// The size for this device.
    int getFontSize(float size);
    /// A file name alone.
    const char* getstorepanelFont();

    fontConfig getTabTitleFont(int size);
    fontConfig getItemNameFont(int size);
    fontConfig getSubStatNumberFont();
    fontConfig getItemDescriptionFont();
    fontConfig getButtonFont(int size);
    fontConfig getCheckBoxTextFont();
    fontConfig getStatNumberFont(int size);
    fontConfig getDialogTitleFont();
    fontConfig getBodyTextFont(bool bold);
    fontConfig getSpecialTextFont();
    fontConfig getShortParagraphTitleFont();
    fontConfig getPanelTitleFont(int size, bool green);
    fontConfig getScrollWheelTabFont(bool selected);
    fontConfig getLimitTextFont(bool reached);
    fontConfig getLimitLevelFont(bool reached);
    fontConfig getUserNameFont();
    fontConfig getFbFriendNameFont();
    fontConfig getFarmIdFont();
    fontConfig getWhiteMainTextFont();
    fontConfig getInputFont();
    fontConfig getFont(const char* file, int size, const engine::Color3B& color);

private:
    const char* m_customFont = "";
    const char* m_boldCustomFont = "";
};
