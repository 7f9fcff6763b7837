/*
 * Keeps the list of render items for the plots and gives access to one shared PlotsRender. The
 * list owns its items through unique_ptr, while its methods hand out plain pointers to them. A
 * PlotsRender starts with its update flag set, so the plots count as changed before anyone calls
 * setNeedPlotsUpdate().
 */
#include "Game/MapObject/Plants/PlotsRender.h"

#include "Engine/Platform/NotBuiltYet.h"
#include "Game/Map/GlobalRenderItem.h"
#include "Library/Util/Lasting.h"

GlobalRenderItemVector::GlobalRenderItemVector()
{
    NOT_BUILT_YET;
}

// Defined here because the header only forward-declares GlobalRenderItem. Destroying the
// unique_ptr entries needs the full type, so moving this default into the header would break files
// that lack GlobalRenderItem.h.
GlobalRenderItemVector::~GlobalRenderItemVector() = default;

// The pointer is borrowed: m_items owns the item, and the pointer must not be deleted or kept
// longer than its entry.
GlobalRenderItem* GlobalRenderItemVector::getCurrentItem()
{
    NOT_BUILT_YET;
    return nullptr;
}

GlobalRenderItem* GlobalRenderItemVector::addNewItem()
{
    NOT_BUILT_YET;
    return nullptr;
}

void GlobalRenderItemVector::clearItems()
{
    NOT_BUILT_YET;
}

PlotsRender* PlotsRender::sharedInstance()
{
    // A function-local static is set up on the first call, and C++ makes that step run once even
    // if threads race for it. Later calls go through the same wrapper.
    static Zentik::Lasting<PlotsRender> one;
    return one.get();
}

PlotsRender* PlotsRender::create()
{
    NOT_BUILT_YET;
    return nullptr;
}

bool PlotsRender::init()
{
    NOT_BUILT_YET;
    return false;
}

void PlotsRender::refreshGetSeeds()
{
    NOT_BUILT_YET;
}

void PlotsRender::draw()
{
    NOT_BUILT_YET;
}
