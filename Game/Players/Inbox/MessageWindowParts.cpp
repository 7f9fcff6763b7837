/*
 * Gives the inbox's panels a common list view, the text of their empty rows and notes, the farm
 * panel that an empty row leads to, and the number of open invitations. The functions keep no
 * state of their own and read shared objects such as GlobalData and GameScene.
 */
#include "Game/Players/Inbox/MessageWindowParts.h"

#include "Engine/Base/Array.h"
#include "Engine/Scroll/TableView.h"
#include "Engine/Text/Label.h"
#include "Framework/Localization/Localized.h"
#include "Game/Common/GlobalData.h"
#include "Game/Farm/Scene/GameScene.h"
#include "Game/Players/Inbox/MessageData.h"
#include "Game/UI/Text/CFontManager.h"

engine::TableView* inbox::makeTable(engine::TableViewDataSource* source, engine::TableViewDelegate* delegate,
                                    const engine::Size& size)
{
    engine::TableView* const table = engine::TableView::create(source, size);
    table->setTableDelegate(delegate);
    table->setDirection(engine::ScrollDirection::Vertical);
    table->setFillOrder(engine::FillOrder::TopDown);
    table->setupIndicators(true, {255, 251, 229, 200});
    table->setVerticalIndicator(true);
    return table;
}

void inbox::addEmptyText(engine::Node* row, const char* key)
{
    // The row must not be null. One without a text area is left as it is.
    engine::Node* const area = row->childByTag(RowText);
    if (!area)
        return;
    const CFontManager::fontConfig font = CFontManager::shareFontManager()->getBodyTextFont(false);
    const engine::Size& size = area->getContentSize();
    engine::Label* const label =
        engine::Label::create(Zentik::localized(key), font.fontFile, static_cast<float>(font.size), size,
                              engine::HorizontalAlignment::Left, engine::VerticalAlignment::Center);
    label->setColor(font.color);
    // Anchored at its left edge and half its height, the label exactly covers the area whose size
    // it was given.
    label->setAnchorPoint({0, 0.5f});
    label->setPosition(0, size.height / 2);
    area->addChild(label, 0, RowTextLabel);
}

void inbox::addNote(engine::Node* panel, engine::Node* row, const char* key, int tag)
{
    constexpr int aboveAll = 100;
    // The templates' copies can be null, and then the panel simply gets no note.
    if (!row)
        return;
    addEmptyText(row, key);
    if (engine::Node* const menu = row->childByTag(RowMenu))
        menu->setVisible(false);
    row->setAnchorPoint({0.5f, 0.5f});
    row->setPosition(panel->getContentSize().width / 2, panel->getContentSize().height / 2);
    panel->addChild(row, aboveAll, tag);
}

void inbox::openSuggestedPanel(TypeMessage emptyRow)
{
    GameScene* const farm = GameScene::sharedInstance();
    if (emptyRow == kMessageEmptySendGift)
        farm->showSendGiftLayer(0);
    else if (emptyRow == kMessageEmptyAddNeighbor)
        farm->showAddNeighborLayer();
    else
        farm->showGiftBoxLayer(-1, nullptr);
}

int inbox::countInvites()
{
    // Counts the loaded messages, not the session's separate invitation numbers, so a removal from
    // a list shows at once.
    const GlobalData& data = *GlobalData::instance();
    return data.messageNeighbourList->count() + data.messageSpecialList->count() + data.messageFamilyList->count();
}
