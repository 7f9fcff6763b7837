/*
 * Defines one cell of the sprinkler panel. The cell remembers its panel, and the handlers for
 * buying, inviting and the icon read none of their arguments.
 */
#include "Game/MapObject/Sprinklers/AddSprinklerUICell.h"

#include "Engine/Platform/NotBuiltYet.h"

// Only the panel is kept. It is a bare pointer that does not keep the panel alive, so the panel
// must outlast its use here.
AddSprinklerUICell::AddSprinklerUICell(int, AreaBase*, AddSprinklerUI* panel) : m_pOwner(panel)
{
    NOT_BUILT_YET;
}

AddSprinklerUICell::~AddSprinklerUICell() = default;

void AddSprinklerUICell::buy(engine::Object*)
{
    NOT_BUILT_YET;
}

void AddSprinklerUICell::invite(engine::Object*)
{
    NOT_BUILT_YET;
}

void AddSprinklerUICell::confirmToBuy(StoreData*)
{
    NOT_BUILT_YET;
}

void AddSprinklerUICell::clickedButtonAtIndex(int, QMAlertWindow*)
{
    NOT_BUILT_YET;
}

void AddSprinklerUICell::createCellAppropriateButtons(const std::string&, AreaBase*, engine::Node*)
{
    NOT_BUILT_YET;
}

void AddSprinklerUICell::startDownloadCall(int, engine::Node*)
{
    NOT_BUILT_YET;
}

void AddSprinklerUICell::internetImageReady(const char*, const char*, const char*)
{
    NOT_BUILT_YET;
}

void AddSprinklerUICell::setIconImage(const char*)
{
    NOT_BUILT_YET;
}
