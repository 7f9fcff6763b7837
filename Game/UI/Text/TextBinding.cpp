/*
 * Registers the fonts, the font manager, a label and an edit box with its delegate under the
 * script module "Game". The constants are not read again; they are there for the calls in their
 * initialisers, which run during static initialisation, from top to bottom. The strings are the
 * names that scripts use, so a C++ method can be renamed freely while a changed string breaks the
 * scripts that call it.
 */
#include "Engine/Script/ScriptClass.h"
#include "Game/UI/Text/CLuaEditBox.h"
#include "Game/UI/Text/FlexibleLabel.h"

#include <set>

using engine::ScriptClass;
using Font = CFontManager::fontConfig;

namespace
{
/// Fonts only point to the names of their files.
const char* keep(const std::string& name)
{
    // A set does not move its elements when it grows, so a pointer handed out earlier stays valid.
    // A vector of strings could move them. The set is static and nothing is erased from it, so the
    // names last as long as the program runs.
    static std::set<std::string> names;
    // A name that is already there is not stored again: insert() then gives the existing element,
    // and asking twice for one file returns the same pointer.
    return names.insert(name).first->c_str();
}

// The cast binds fontFile as a constant member, so nothing can be assigned through this binding. A
// pointer set from a script string could outlive its text. The size and the color are bound
// without such a cast.
const auto font = ScriptClass<Font>("Game", "fontConfig")
                      .constructor<>()
                      .field("fontFile", static_cast<const char* const Font::*>(&Font::fontFile))
                      .field("size", &Font::size)
                      .field("color", &Font::color);

// No constructor is bound, so scripts start from shareFontManager. getFont goes through a lambda
// because the string argument need not outlive the call, while the font it returns goes on
// pointing to the name; keep() supplies a copy that lasts.
const auto fonts =
    ScriptClass<CFontManager>("Game", "CFontManager")
        .function("shareFontManager", &CFontManager::shareFontManager)
        .method("genCustomFont", &CFontManager::genCustomFont)
        .method("getFontSize", &CFontManager::getFontSize)
        .method("getstorepanelFont", &CFontManager::getstorepanelFont)
        .method("getTabTitleFont", &CFontManager::getTabTitleFont)
        .method("getItemNameFont", &CFontManager::getItemNameFont)
        .method("getSubStatNumberFont", &CFontManager::getSubStatNumberFont)
        .method("getItemDescriptionFont", &CFontManager::getItemDescriptionFont)
        .method("getButtonFont", &CFontManager::getButtonFont)
        .method("getCheckBoxTextFont", &CFontManager::getCheckBoxTextFont)
        .method("getStatNumberFont", &CFontManager::getStatNumberFont)
        .method("getDialogTitleFont", &CFontManager::getDialogTitleFont)
        .method("getBodyTextFont", &CFontManager::getBodyTextFont)
        .method("getSpecialTextFont", &CFontManager::getSpecialTextFont)
        .method("getShortParagraphTitleFont", &CFontManager::getShortParagraphTitleFont)
        .method("getPanelTitleFont", &CFontManager::getPanelTitleFont)
        .method("getScrollWheelTabFont", &CFontManager::getScrollWheelTabFont)
        .method("getLimitTextFont", &CFontManager::getLimitTextFont)
        .method("getLimitLevelFont", &CFontManager::getLimitLevelFont)
        .method("getUserNameFont", &CFontManager::getUserNameFont)
        .method("getFbFriendNameFont", &CFontManager::getFbFriendNameFont)
        .method("getFarmIdFont", &CFontManager::getFarmIdFont)
        .method("getWhiteMainTextFont", &CFontManager::getWhiteMainTextFont)
        .method("getInputFont", &CFontManager::getInputFont)
        .method("getFont", [](CFontManager& manager, const std::string& file, int size, const engine::Color3B& color)
                { return manager.getFont(keep(file), size, color); });

const auto flexibleLabel = ScriptClass<FlexibleLabel, engine::Node>("Game", "FlexibleLabel")
                               .function("create", &FlexibleLabel::create, nullptr)
                               .method("setString", &FlexibleLabel::setString)
                               .method("setFontSize", &FlexibleLabel::setFontSize, true)
                               .method("setWordWrap", &FlexibleLabel::setWordWrap)
                               .method("setAlignment", &FlexibleLabel::setAlignment);

const auto editBox = ScriptClass<CLuaEditBox, engine::EditBox>("Game", "CLuaEditBox")
                         .function("create", &CLuaEditBox::create, nullptr, nullptr)
                         .method("getLuaDelegate", &CLuaEditBox::getLuaDelegate)
                         .method("setShowClearBtn", &CLuaEditBox::setShowClearBtn);

// Neither a constructor nor a create function is bound, so through this binding a script can set
// handlers on a delegate it was given but not make one.
const auto editBoxDelegate =
    ScriptClass<CLuaEditBoxDelegate>("Game", "CLuaEditBoxDelegate")
        .method("setKeyboardWillShowHandler", &CLuaEditBoxDelegate::setKeyboardWillShowHandler)
        .method("setKeyboardDidShowHandler", &CLuaEditBoxDelegate::setKeyboardDidShowHandler)
        .method("setKeyboardWillHideHandler", &CLuaEditBoxDelegate::setKeyboardWillHideHandler)
        .method("setKeyboardDidHideHandler", &CLuaEditBoxDelegate::setKeyboardDidHideHandler)
        .method("setKeyboardFrameHeightChangedHandler", &CLuaEditBoxDelegate::setKeyboardFrameHeightChangedHandler)
        .method("setEditingDidBeginHandler", &CLuaEditBoxDelegate::setEditingDidBeginHandler)
        .method("setEditingDidEndHandler", &CLuaEditBoxDelegate::setEditingDidEndHandler)
        .method("setAdjustAndroidTextHandler", &CLuaEditBoxDelegate::setAdjustAndroidTextHandler);
}
