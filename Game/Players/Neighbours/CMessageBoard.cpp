/*
 * Puts a message board on the farm that looks up its feature on the first tap, keeps it for later
 * ones, and then lets the building handle the tap.
 */
#include "Game/Players/Neighbours/CMessageBoard.h"

#include "Framework/Scripting/CFeatureManager.h"
#include "Game/Session/Application/GameApplication.h"

CMessageBoard* CMessageBoard::create(AreaData* data)
{
    auto* const board = new CMessageBoard(data);
    return engine::autoreleased(board, board->init());
}

CMessageBoard::CMessageBoard(AreaData* data) : ConstructableBuilding(data) {}

void CMessageBoard::onTappedInHome()
{
    if (!m_feature)
        m_feature = getApp()->getFeatureManager()->getFeature("message_board");
    ConstructableBuilding::onTappedInHome();
}
