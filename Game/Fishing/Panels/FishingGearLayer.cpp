/*
 * Builds a window from a layout and fills it with a scrolling column of gear cells. initWindow has
 * to succeed before fillList, because the parts are looked up below the panel that it sets. The
 * list is held by a weak reference, and findCell walks its children to serve the tutorial's search
 * for a button. Whether the tutorial is running decides at both ends if the panel moves: onEnter
 * then skips willShow, and leave closes at once.
 */
#include "Game/Fishing/Panels/FishingGearLayer.h"

#include "Engine/Base/Array.h"
#include "Engine/Menu/MenuItemSprite.h"
#include "Engine/Scroll/ScrollView.h"
#include "Engine/Text/Label.h"
#include "Framework/Localization/Localized.h"
#include "Framework/UI/CLayoutManager.h"
#include "Game/Common/StoreData.h"
#include "Game/Fishing/CFishingGuideLayer.h"
#include "Game/Fishing/Panels/FishingGearCell.h"
#include "Game/Session/Application/GameApplication.h"
#include "Game/UI/Panel/FindNode.h"
#include "Game/UI/Text/ButtonCaptions.h"
#include "Game/UI/Text/Captions.h"

using engine::Node;
using engine::Size;

bool FishingGearLayer::initWindow(const char* title, const engine::MenuHandler& onButton)
{
    constexpr int titleSize = 17;
    constexpr engine::Color3B titleStroke = {255, 209, 153};
    Node* const root = getApp()->getLayoutManager()->loadCCBILayout("FishingSelectRod.ccbi", this, nullptr, true);
    if (!root)
        return false;
    addMask();
    root->setAnchorPoint({0.5f, 0.5f});
    root->setPosition(getContentSize().width / 2, getContentSize().height / 2);
    addChild(root);
    setPanel(root);

    if (auto* const close = dynamic_cast<engine::MenuItemSprite*>(findNode(root, {PartMenu, ButtonClose})))
    {
        menuItemSelected(close);
        close->setTarget(onButton);
    }
    const CFontManager::fontConfig font = CFontManager::shareFontManager()->getItemNameFont(titleSize);
    if (engine::Label* const label = addCaption(getPart(PartTitle), Zentik::localized(title), font))
    {
        label->enableShadeColor({255, 91, 34}, {153, 51, 0});
        label->enableStroke(titleStroke, 1);
    }
    return true;
}

void FishingGearLayer::fillList(engine::Array* gear, const MakeCell& makeCell)
{
    Node* const area = getPart(PartList);
    if (!area || !gear)
        return;
    engine::ScrollView* const list = engine::ScrollView::create(area->getContentSize());
    const Size line = FishingGearCell::getCellSize();
    // Counts all items, also those that get no cell: three lines of 40 make 120, with the cells at
    // 80, 40 and 0.
    const float height = line.height * static_cast<float>(gear->count());
    list->setContentSize({line.width, height});
    float y = height;
    for (engine::Object* const item : *gear)
    {
        // Stepping down before the checks keeps the place of an item without a cell.
        y -= line.height;
        auto* const record = dynamic_cast<StoreData*>(item);
        Node* const cell = record ? makeCell(record) : nullptr;
        if (!cell)
            continue;
        cell->setPosition(0, y);
        list->addChild(cell);
    }
    list->setContentOffset(list->getMinContainerOffset());
    area->addChild(list);
    m_list = list;
}

void FishingGearLayer::onEnter()
{
    CBaseLayer::onEnter();
    if (!CFishingGuideLayer::isInFishGuide())
        willShow();
}

Node* FishingGearLayer::getPart(Part part) const
{
    return findNode(getPanel(), {part});
}

FishingGearCell* FishingGearLayer::findCell(int itemId) const
{
    // A list that was not filled, or is gone already, has no cells, so the answer is null.
    if (m_list)
        for (engine::Object* const child : *m_list->getContainer()->getChildren())
            if (auto* const cell = dynamic_cast<FishingGearCell*>(child); cell && cell->getItemId() == itemId)
                return cell;
    return nullptr;
}

Node* FishingGearLayer::getGuideSelectBtn(int index)
{
    // When the tutorial's gear is not in the list, index 0 falls through to the last line and
    // gives null.
    const FishingGearCell* const cell = index == 0 ? findCell(m_tutorialItem) : nullptr;
    if (cell)
        return cell->getChangeBtn();
    return index == 1 ? findNode(getPanel(), {PartMenu, ButtonClose}) : nullptr;
}

void FishingGearLayer::leave()
{
    if (CFishingGuideLayer::isInFishGuide())
        close();
    else
        willClose(0);
}
