/*
 * Builds one row of the announcement table from a cloned template node and an AnnoucementData, and
 * tints it when it is chosen. AnnoucementLayer makes the cell in its table callback, and init
 * fills the title and date areas that the template offers. The page's address is copied into the
 * cell, so a tap can open it without going back to the data.
 */
#include "Game/Players/Inbox/AnnoucementCell.h"

#include "Engine/Render/NineSliceSprite.h"
#include "Engine/Text/Label.h"
#include "Framework/Graphics/CGraphicsContext.h"
#include "Framework/UI/CUIContext.h"
#include "Game/Players/Inbox/AnnoucementData.h"
#include "Game/Players/Inbox/MessageWindowParts.h"
#include "Game/Session/Application/GameApplication.h"
#include "Game/UI/Text/CFontManager.h"
#include "Game/UI/Text/Captions.h"

using engine::Label;

namespace
{
// These tags are used at two levels. Row is looked up from the cell, Background from the row, so
// both can be 1 without a clash.
enum Part : int
{
    Row = 1,
    Background = 1, ///< in the row, as the others
    Title = 2,
    Date = 3
};
}

AnnoucementCell* AnnoucementCell::create(engine::Node* node, AnnoucementData* data)
{
    auto* const cell = new AnnoucementCell;
    return engine::autoreleased(cell, cell->init(node, data));
}

bool AnnoucementCell::init(engine::Node* node, AnnoucementData* data)
{
    // Checked before anything is attached, so a refused cell holds no row.
    if (!node || !data || !TableViewCell::init())
        return false;
    m_url = data->getUrl();
    const CFontManager::fontConfig font = CFontManager::shareFontManager()->getTabTitleFont(16);
    if (engine::Node* const area = node->childByTag(Title))
    {
        // The title is shortened to the area's width, measured with the same font and size as the
        // label below.
        char title[128];
        getApp()->getUIContext()->ellipsisUTF8String(data->getTitle().c_str(), area->getContentSize().width,
                                                     font.fontFile, font.size, title, sizeof title);
        Label* const label =
            Label::create(title, font.fontFile, static_cast<float>(font.size), {}, engine::HorizontalAlignment::Left);
        label->setColor({153, 51, 0});
        label->setAnchorPoint({0, 0.5f});
        label->setPosition(0, area->getContentSize().height / 2);
        area->addChild(label);
    }
    if (engine::Node* const area = node->childByTag(Date))
    {
        // The date ends at the area's right edge: in an area of 80 by 20 the label sits at (80,
        // 10), anchored at its right middle.
        const engine::Size& size = area->getContentSize();
        const int fontSize = static_cast<int>(getApp()->getGraphicsContext()->adjustedFontSize(12));
        Label* const label = addCaption(area, data->getTime(), {font.fontFile, fontSize, {0, 102, 0}},
                                        {size.width, size.height / 2}, size.width);
        label->setAnchorPoint({1, 0.5f});
        label->setHorizontalAlignment(engine::HorizontalAlignment::Right);
    }
    // The tag is what setSelected finds the row by.
    addChild(node, 0, Row);
    return true;
}

void AnnoucementCell::setSelected(bool selected)
{
    const engine::Node* const row = childByTag(Row);
    if (auto* const background = row ? dynamic_cast<engine::NineSliceSprite*>(row->childByTag(Background)) : nullptr)
        background->setColor(selected ? inbox::chosenRow : engine::Color3B{255, 255, 255});
}
