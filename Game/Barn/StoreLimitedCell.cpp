/*
 * Covers the limited cell, its picture handling and the factory that makes such cells. The cell
 * methods return nothing and the factory methods return nullptr, so running them leaves no content
 * view, download or icon behind.
 */
#include "Game/Barn/StoreLimitedCell.h"

#include "Engine/Platform/NotBuiltYet.h"

void StoreLimitedCell::onEnter()
{
    NOT_BUILT_YET;
}

void StoreLimitedCell::onExit()
{
    NOT_BUILT_YET;
}

void StoreLimitedCell::setData(engine::Object*)
{
    NOT_BUILT_YET;
}

void StoreLimitedCell::destoryContentView()
{
    NOT_BUILT_YET;
}

void StoreLimitedCell::startDownloadCall()
{
    NOT_BUILT_YET;
}

void StoreLimitedCell::internetImageReady(const char*, const char*, const char*)
{
    NOT_BUILT_YET;
}

void StoreLimitedCell::setIconImage(const char*)
{
    NOT_BUILT_YET;
}

void StoreLimitedCell::addWaittingIcon()
{
    NOT_BUILT_YET;
}

void StoreLimitedCell::removeWaittingIcon()
{
    NOT_BUILT_YET;
}

// Gives nullptr, so a caller must check it before asking the factory for objects.
StoreLimitedCellFactory* StoreLimitedCellFactory::create()
{
    NOT_BUILT_YET;
    return nullptr;
}

// The result is typed as engine::Object, so a caller has to test for null and then cast before
// using cell methods.
engine::Object* StoreLimitedCellFactory::createObject(engine::Object*)
{
    NOT_BUILT_YET;
    return nullptr;
}
