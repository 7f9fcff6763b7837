#include "Game/Settings/CSettingLangLayer.h"

#include "Engine/Menu/MenuItem.h"
#include "Engine/Text/Label.h"
#include "Framework/Localization/CLocalizationManager.h"
#include "Framework/Localization/Localized.h"
#include "Framework/UI/CLayoutManager.h"
#include "Framework/UI/Columns.h"
#include "Framework/UI/MaskLayer.h"
#include "Game/Common/Audio/ButtonClick.h"
#include "Game/Settings/LangCell.h"
#include "Game/Settings/NewSettingLayer.h"
#include "Game/Settings/SettingFonts.h"

#include <algorithm>
#include <cmath>

using engine::Node;
using engine::Size;

namespace
{
enum Tag
{
    Panel = 1,
    Title = 12,
    Menu = 13,
    Grid = 14,
    Close = 130
};
}

CSettingLangLayer* CSettingLangLayer::create()
{
    return engine::make<CSettingLangLayer>();
}

bool CSettingLangLayer::init()
{
    if (!CBaseLayer::init())
        return false;
    addChild(MaskLayer::create(), -1);
    Node* const root = getApp()->getLayoutManager()->loadCCBILayout("SettingLang.ccbi", this, nullptr, true);
    Node* const panel = root ? root->childByTag(Panel) : nullptr;
    if (!panel)
        return false;
    root->setPosition(getContentSize().width / 2, getContentSize().height / 2);
    addChild(root);

    const Node* const menu = panel->childByTag(Menu);
    if (auto* const close = menu ? dynamic_cast<engine::MenuItem*>(menu->childByTag(Close)) : nullptr)
        close->setTarget({this, &CSettingLangLayer::onMenuPressed});
    if (Node* const title = panel->childByTag(Title))
    {
        const CFontManager::fontConfig font = withSize(CFontManager::shareFontManager()->getDialogTitleFont(), 16);
        engine::Label* const label =
            engine::Label::create(Zentik::localized("language_select"), font.fontFile, static_cast<float>(font.size));
        label->setColor({153, 51, 0});
        label->setPosition(title->getContentSize().width / 2, title->getContentSize().height / 2);
        title->addChild(label);
    }
    if (Node* const grid = panel->childByTag(Grid))
        addLanguages(*grid);
    return true;
}

void CSettingLangLayer::addLanguages(Node& grid)
{
    std::vector<std::string> languages;
    getAdjustedLangList(languages);
    const Size cell = LangCell::getCCBSize();
    const Size& view = grid.getContentSize();
    const int columns = Zentik::countColumns(view.width, cell.width);
    const int count = static_cast<int>(languages.size());
    const int rows = (count + columns - 1) / columns;
    const float height = std::max(view.height, cell.height * static_cast<float>(rows));

    auto* const list = engine::ScrollView::create(0, true);
    list->setViewSize(view);
    list->setDirection(engine::ScrollDirection::Vertical);
    list->setContentSize({view.width, height});
    for (int i = 0; i < count; ++i)
    {
        LangCell* const button = LangCell::create(languages[static_cast<size_t>(i)]);
        if (!button)
            continue;
        button->setOwner(this);
        button->setAnchorPoint({0, 0});
        button->setPosition(cell.width * static_cast<float>(i % columns),
                            height - cell.height * static_cast<float>(i / columns + 1));
        list->addChild(button);
    }
    list->setContentOffset(list->getMinContainerOffset());
    list->setDelegate(this);
    list->setHorizontalIndicator(false);
    list->setupIndicators(true, {255, 251, 229, 200});
    grid.addChild(list);
}

void CSettingLangLayer::getAdjustedLangList(std::vector<std::string>& languages)
{
    const Zentik::CLocalizationManager* const texts = getApp()->getLocalizationManager();
    languages = texts->getSupportLanguageList();
    const auto current = std::find(languages.begin(), languages.end(), texts->getCurrentLanguage());
    if (current != languages.end())
        std::rotate(languages.begin(), current, current + 1);
}

void CSettingLangLayer::invoke(const std::string& language)
{
    const engine::Ref<CSettingLangLayer> kept(this);
    if (m_owner)
        m_owner->setLangCallback(language);
    willClose();
}

void CSettingLangLayer::onMenuPressed(engine::Object* sender)
{
    playClick();
    if (const auto* const button = dynamic_cast<const Node*>(sender); button && button->getTag() == Close)
        willClose();
}

void CSettingLangLayer::onEnter()
{
    willShow();
    CBaseLayer::onEnter();
}
