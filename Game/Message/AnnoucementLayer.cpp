/*
 * Covers the announcement page: its creation, visibility, touches and the table of rows. The table
 * pulls its content through the size, count and cell methods, so the count has to agree with the
 * data behind the cells.
 */
#include "Game/Message/AnnoucementLayer.h"

#include "Engine/Base/Geometry.h"
#include "Engine/Platform/NotBuiltYet.h"

AnnoucementLayer* AnnoucementLayer::create(MessageLayer*)
{
    NOT_BUILT_YET;
    return nullptr;
}

bool AnnoucementLayer::init(MessageLayer*)
{
    NOT_BUILT_YET;
    return false;
}

void AnnoucementLayer::setVisible(bool)
{
    NOT_BUILT_YET;
}

void AnnoucementLayer::showAnnoucement(AnnoucementCell*)
{
    NOT_BUILT_YET;
}

void AnnoucementLayer::reloadAnnoucement()
{
    NOT_BUILT_YET;
}

void AnnoucementLayer::willClose()
{
    NOT_BUILT_YET;
}

void AnnoucementLayer::onEnter()
{
    NOT_BUILT_YET;
}

void AnnoucementLayer::onExit()
{
    NOT_BUILT_YET;
}

// False leaves the touch unclaimed, so its later moves and end do not come here.
bool AnnoucementLayer::ccTouchBegan(engine::Touch*, engine::Event*)
{
    NOT_BUILT_YET;
    return false;
}

engine::Size AnnoucementLayer::cellSizeForTable(engine::TableView*)
{
    NOT_BUILT_YET;
    return {};
}

engine::TableViewCell* AnnoucementLayer::tableCellAtIndex(engine::TableView*, unsigned int)
{
    NOT_BUILT_YET;
    return nullptr;
}

// With zero rows the table has no cell to ask for.
unsigned int AnnoucementLayer::numberOfCellsInTableView(engine::TableView*)
{
    NOT_BUILT_YET;
    return 0;
}

void AnnoucementLayer::tableCellTouched(engine::TableView*, engine::TableViewCell*)
{
    NOT_BUILT_YET;
}
