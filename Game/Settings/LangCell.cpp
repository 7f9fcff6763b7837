/*
 * Makes a list cell with a single button that bears a language's own name, found by its code in a
 * fixed table. A press hands the code to the owner, unless there is no owner or the list was being
 * scrolled. The owner is a plain pointer, so it has to stay alive for as long as the cell can be
 * pressed.
 */
#include "Game/Settings/LangCell.h"

#include "Engine/Menu/Menu.h"
#include "Engine/Menu/MenuItemSprite.h"
#include "Engine/Render/Sprite.h"
#include "Engine/Text/Label.h"
#include "Framework/Graphics/CGraphicsContext.h"
#include "Framework/Graphics/CTextureManager.h"
#include "Game/Common/Util/QMUtils.h"
#include "Game/Session/Application/GameApplication.h"
#include "Game/Settings/CSettingLangLayer.h"
#include "Game/UI/Text/ButtonCaptions.h"
#include "Game/UI/Text/CFontManager.h"

#include <algorithm>
#include <iterator>

namespace
{
/// Each language by its own name.
constexpr struct
{
    // Compared as a whole, region included: "de" is found, but "de-DE" would not be, and init then
    // fails.
    std::string_view code;
    const char* name;
} languages[] = {{"ar-AE", "العربية"},    {"de", "Deutsch"},    {"en", "English"},
                 {"es", "Español"},       {"fr", "Français"},   {"id", "Bahasa Indonesia"},
                 {"it", "Italiana"},      {"ja", "日本語"},     {"ko", "한국어"},
                 {"nb", "Norsk"},         {"nl", "Nederlands"}, {"pl", "Polski"},
                 {"pt", "Português"},     {"ru-RU", "Русский"}, {"sv-SE", "Svenska"},
                 {"th", "ไทย"},           {"tr", "Türkçe"},     {"zh-Hans", "简体中文"},
                 {"zh-Hant", "繁體中文"}, {"fa", "فارسی"}};
}

LangCell* LangCell::create(const std::string& language)
{
    auto* const cell = new LangCell(language);
    return engine::autoreleased(cell, cell->init());
}

LangCell::LangCell(const std::string& language) : m_language(language) {}

bool LangCell::init()
{
    const auto* const language = std::find_if(std::begin(languages), std::end(languages),
                                              [this](const auto& row) { return row.code == m_language; });
    if (!Layer::init() || language == std::end(languages))
        return false;
    setContentSize(getCCBSize());
    auto* const button =
        engine::MenuItemSprite::create(getApp()->getTextureManager()->spriteWithFrameNameSafe("button_green1.png"),
                                       nullptr, nullptr, engine::MenuHandler(this, &LangCell::onMenuSelected));
    const CFontManager::fontConfig font = CFontManager::shareFontManager()->getButtonFont(16);
    // The caption is created empty and filled afterwards, because the name is finished text and
    // not a key to be localized.
    if (engine::Label* const label = menuItemAddFontAndSelected("", font.fontFile, font.size, button, true, true))
        label->setString(language->name);
    button->setPosition(getContentSize().width / 2, getContentSize().height / 2);
    engine::Menu* const menu = engine::Menu::create();
    // With the menu at the origin, the button's position counts from the cell's own corner.
    menu->setPosition(0, 0);
    menu->addChild(button);
    addChild(menu);
    return true;
}

// Static, so a list can ask for the size before it has a cell. init takes its size from here too,
// which keeps both in step.
engine::Size LangCell::getCCBSize()
{
    const Zentik::CGraphicsContext* const graphics = getApp()->getGraphicsContext();
    return {graphics->adjustedScale(117), graphics->adjustedScale(40)};
}

void LangCell::onMenuSelected(engine::Object*)
{
    // Without the check for movement, a drag that starts and ends on the button would choose the
    // language.
    if (m_owner && !QMUtils::isParentScrollLayerMoved(this))
        m_owner->invoke(m_language);
}
