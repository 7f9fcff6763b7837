/*
 * Covers the standing behaviour of a batch cell: its contents, progress label, focus and moves in
 * and out of the warehouse. The methods that start a batch have their bodies in
 * CBatchProducingCellStart.cpp. The bodies hold NOT_BUILT_YET and touch no members, so the queries
 * give the same answer before and after initCell or a warehouse move.
 */
#include "Game/BatchProduction/CBatchProducingCell.h"

#include "Engine/Platform/NotBuiltYet.h"

CBatchProducingCell::CBatchProducingCell(CBatchProducingState*, const engine::Size&)
{
    NOT_BUILT_YET;
}

// The destructor has no steps of its own: the members go first, then the has_slots base, then
// Node, in reverse order of the base list.
CBatchProducingCell::~CBatchProducingCell() = default;

void CBatchProducingCell::onEnter()
{
    NOT_BUILT_YET;
}

void CBatchProducingCell::onExit()
{
    NOT_BUILT_YET;
}

// The result can be nullptr, which the constructor also accepts as the mark of an empty place.
CBatchProducingState* CBatchProducingCell::getBatchProducingState() const
{
    NOT_BUILT_YET;
    return nullptr;
}

// False is not a promise that a state exists. Test the pointer from getBatchProducingState before
// following it.
bool CBatchProducingCell::isCellEmpty() const
{
    NOT_BUILT_YET;
    return false;
}

bool CBatchProducingCell::isInWarehouse() const
{
    NOT_BUILT_YET;
    return false;
}

void CBatchProducingCell::initCell()
{
    NOT_BUILT_YET;
}

void CBatchProducingCell::initValidCell()
{
    NOT_BUILT_YET;
}

void CBatchProducingCell::addProducerSprite()
{
    NOT_BUILT_YET;
}

// The position and scale are passed by non-const reference, and a false result leaves both as the
// caller had them. Read them only after true, or give them starting values first.
bool CBatchProducingCell::getProducerSpritePosAndScale(engine::Sprite*, engine::Point&, float&)
{
    NOT_BUILT_YET;
    return false;
}

void CBatchProducingCell::addBatchProduceStatusUI()
{
    NOT_BUILT_YET;
}

void CBatchProducingCell::addCheckMark(bool)
{
    NOT_BUILT_YET;
}

void CBatchProducingCell::batchProducingCountDown()
{
    NOT_BUILT_YET;
}

void CBatchProducingCell::setCellFocused(bool)
{
    NOT_BUILT_YET;
}

void CBatchProducingCell::adjustProgressLabelVisibility(bool)
{
    NOT_BUILT_YET;
}

void CBatchProducingCell::updateProgressLabelStroke()
{
    NOT_BUILT_YET;
}

void CBatchProducingCell::machineMoveIntoWarehouse()
{
    NOT_BUILT_YET;
}

void CBatchProducingCell::machineMoveOutofWarehouse()
{
    NOT_BUILT_YET;
}

void CBatchProducingCell::internetImageReady(const char*, const char*, const char*)
{
    NOT_BUILT_YET;
}
