/*
 * Decides which font file, size and colour a role of text gets. The getters that return a
 * fontConfig pick a file, a nominal size and a colour and pass them to getFont, where the size is
 * adjusted to the device. Some files are fixed names; others come from the two members that
 * genCustomFont sets from the language. It therefore has to run before the roles that read those
 * members, which otherwise give an empty file name, and again when the language changes.
 */
#include "Game/UI/Text/CFontManager.h"

#include "Framework/Engine/CEngine.h"
#include "Framework/Graphics/CGraphicsContext.h"
#include "Library/Util/Lasting.h"

#include <algorithm>
#include <iterator>

namespace
{
constexpr const char* heavy = "GillSans-Bold.ttf";
constexpr const char* body = "HelveticaNeue.ttf";
constexpr const char* boldBody = "HelveticaNeue-Bold.ttf";

constexpr engine::Color3B brown{153, 51, 0};
constexpr engine::Color3B darkBrown{95, 47, 5};
constexpr engine::Color3B green{6, 85, 0};
constexpr engine::Color3B white{255, 255, 255};

/// Languages whose letters the custom fonts lack.
constexpr const char* plainLanguages[] = {"pl", "tr", "jp", "ja", "ko", "tw", "zh", "zh-Hant", "zh-Hans"};
}

CFontManager* CFontManager::shareFontManager()
{
    // constinit makes the build fail if the holder ever needs code to run for its initialisation.
    // A static local set up at compile time also needs no check on each call.
    static constinit Zentik::Lasting<CFontManager> manager;
    return manager.get();
}

void CFontManager::genCustomFont(const std::string& language)
{
    // The defaults come first and stay unless a language below replaces them. Languages are
    // compared as whole strings: "ru-RU" gets its own font, while "ru" would keep these.
    m_customFont = "ProximaNovaSoft-Semibold.ttf";
    m_boldCustomFont = "ProximaNovaSoft-Bold.ttf";
    if (std::find(std::begin(plainLanguages), std::end(plainLanguages), language) != std::end(plainLanguages))
        m_customFont = m_boldCustomFont = boldBody;
    else if (language == "ru-RU")
        m_customFont = m_boldCustomFont = "Georgia.ttf";
}

int CFontManager::getFontSize(float size)
{
    // The cast drops a fraction instead of rounding: 13.9 would become 13.
    return static_cast<int>(Zentik::getEngine()->getGraphicsContext()->adjustedFontSize(size));
}

const char* CFontManager::getstorepanelFont()
{
    return "SC Gum Kids.ttf";
}

CFontManager::fontConfig CFontManager::getFont(const char* file, int size, const engine::Color3B& color)
{
    // Sizes must arrive here unadjusted, or they are adjusted twice. The result keeps the pointer
    // to the file name, so a name passed in from outside has to outlive it.
    return {file, getFontSize(static_cast<float>(size)), color};
}

CFontManager::fontConfig CFontManager::getTabTitleFont(int size)
{
    return getFont(heavy, size, brown);
}

CFontManager::fontConfig CFontManager::getItemNameFont(int size)
{
    return getFont(m_customFont, size, brown);
}

CFontManager::fontConfig CFontManager::getSubStatNumberFont()
{
    return getFont(heavy, 11, green);
}

CFontManager::fontConfig CFontManager::getItemDescriptionFont()
{
    return getFont(heavy, 9, darkBrown);
}

CFontManager::fontConfig CFontManager::getButtonFont(int size)
{
    return getFont(heavy, size, white);
}

CFontManager::fontConfig CFontManager::getCheckBoxTextFont()
{
    return getFont(m_customFont, 12, brown);
}

CFontManager::fontConfig CFontManager::getStatNumberFont(int size)
{
    return getFont(heavy, size, {51, 0, 102});
}

CFontManager::fontConfig CFontManager::getDialogTitleFont()
{
    return getFont(m_customFont, 14, brown);
}

CFontManager::fontConfig CFontManager::getBodyTextFont(bool bold)
{
    return getFont(bold ? boldBody : body, 12, brown);
}

CFontManager::fontConfig CFontManager::getSpecialTextFont()
{
    return getFont(m_customFont, 13, brown);
}

CFontManager::fontConfig CFontManager::getShortParagraphTitleFont()
{
    return getFont(m_customFont, 14, brown);
}

CFontManager::fontConfig CFontManager::getPanelTitleFont(int size, bool green)
{
    // The parameter hides the file's constant of the same name, so green is a plain flag here.
    // setLetterColor would outline the second colour, whose brightness is about 184, but not the
    // first with about 87.
    return getFont(m_boldCustomFont, size, green ? engine::Color3B{13, 117, 0} : engine::Color3B{120, 220, 7});
}

CFontManager::fontConfig CFontManager::getScrollWheelTabFont(bool selected)
{
    return getFont(heavy, 11, selected ? darkBrown : brown);
}

CFontManager::fontConfig CFontManager::getLimitTextFont(bool reached)
{
    return getFont(heavy, 12, reached ? brown : engine::Color3B{225, 247, 230});
}

CFontManager::fontConfig CFontManager::getLimitLevelFont(bool reached)
{
    return getFont(heavy, 15, reached ? brown : engine::Color3B{237, 184, 24});
}

CFontManager::fontConfig CFontManager::getUserNameFont()
{
    return getFont("GillSans.ttf", 14, green);
}

CFontManager::fontConfig CFontManager::getFbFriendNameFont()
{
    return getFont("Helvetica.ttf", 10, {0, 0, 0});
}

CFontManager::fontConfig CFontManager::getFarmIdFont()
{
    return getFont("Verdana-Bold.ttf", 14, green);
}

CFontManager::fontConfig CFontManager::getWhiteMainTextFont()
{
    return getFont(body, 14, white);
}

CFontManager::fontConfig CFontManager::getInputFont()
{
    return getFont(body, 14, white);
}
