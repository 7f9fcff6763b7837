/*
 * Defines the general part of AreaRender and the clear function of renderItem. The kind given to
 * the constructor is stored in m_kind; the other functions go through NOT_BUILT_YET, and those
 * with a result then return null, false or 0. Their parameters have no names, so no result depends
 * on what is passed in.
 */
#include "Game/MapObject/AreaRender.h"

#include "Engine/Platform/NotBuiltYet.h"

void renderItem::clear()
{
    NOT_BUILT_YET;
}

AreaRender* AreaRender::create(ConnectedAreaType)
{
    NOT_BUILT_YET;
    // Null for whichever kind is asked for, so callers must check before they add or use the
    // renderer.
    return nullptr;
}

// The initialiser list sets m_kind before the body starts, so code added to the body can already
// rely on it.
AreaRender::AreaRender(ConnectedAreaType kind) : m_kind(kind)
{
    NOT_BUILT_YET;
}

AreaRender::~AreaRender() = default;

bool AreaRender::init()
{
    NOT_BUILT_YET;
    return false;
}

void AreaRender::draw()
{
    NOT_BUILT_YET;
}

int AreaRender::getRealTextureItemID(int) const
{
    NOT_BUILT_YET;
    return 0;
}

bool AreaRender::isRoadOrPond(int, bool) const
{
    NOT_BUILT_YET;
    return false;
}

bool AreaRender::isTextureNeedRevese(int) const
{
    NOT_BUILT_YET;
    return false;
}

bool AreaRender::loadingResources()
{
    NOT_BUILT_YET;
    return false;
}

void AreaRender::releaseThis()
{
    NOT_BUILT_YET;
}

void AreaRender::clearCache()
{
    NOT_BUILT_YET;
}

void AreaRender::updateRenderItem()
{
    NOT_BUILT_YET;
}

void AreaRender::updateRoads(const std::vector<AreaBase*>&, bool)
{
    NOT_BUILT_YET;
}

void AreaRender::updatePondsRenderItem()
{
    NOT_BUILT_YET;
}

void AreaRender::updatePonds(const std::vector<AreaBase*>&, bool)
{
    NOT_BUILT_YET;
}

void AreaRender::updatePondsSingle(const std::vector<AreaBase*>&, bool, bool)
{
    NOT_BUILT_YET;
}

void AreaRender::checkAndLoadingTexture()
{
    NOT_BUILT_YET;
}

void AreaRender::drawRoads()
{
    NOT_BUILT_YET;
}

void AreaRender::drawPonds()
{
    NOT_BUILT_YET;
}
