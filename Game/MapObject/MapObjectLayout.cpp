/*
 * Loads the layout of a map object at the pixel density of the map. The density is a setting of
 * LayoutReader shared by its users, so the loader changes it for one load and then puts the former
 * value back. The root node and its animation manager come back together in a MapObjectLayout.
 */
#include "Game/MapObject/MapObjectLayout.h"

#include "Engine/Layout/LayoutReader.h"
#include "Engine/Scene/Director.h"
#include "Framework/UI/CLayoutManager.h"
#include "Game/Application/GameApplication.h"
#include "Game/Common/Util/QMUtils.h"

MapObjectLayout loadMapObjectLayout(const std::string& path, engine::Object* owner)
{
    MapObjectLayout layout;
    // A layout that doesn't exist is no error: both pointers are still null from their
    // initializers. Leaving here, before the scale is changed, means there is nothing to put back.
    if (!QMUtils::fileExistsAtPath(path))
        return layout;
    // Must be read before the next line overwrites it. If it is 2 and the director's factor is 4,
    // the layout is loaded at 4 and the reader is back at 2 afterwards.
    const float usual = engine::LayoutReader::getResolutionScale();
    engine::LayoutReader::setResolutionScale(engine::Director::instance()->getContentScaleFactor());
    // The root is the return value, while the animation manager is written through the last
    // argument. The scale has to be set before this call to have an effect on what is read.
    layout.root = getApp()->getLayoutManager()->loadCCBILayoutFromCache(path.c_str(), owner, &layout.animations);
    // Don't add a return between the two calls that set the scale, or layouts loaded later would
    // be read at the map's density.
    engine::LayoutReader::setResolutionScale(usual);
    return layout;
}
