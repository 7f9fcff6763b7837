/*
 * Builds the pictures that objects on the map show from layout files, and tests whether a point
 * falls on the visible part of a building. The root that loadMapObjectLayout returns, null or not,
 * can be passed on to makePictureOf, which wraps it in a sprite of its own. The two hit tests
 * share nothing with the loading; each converts the world's point into the object's space first.
 */
#include "Game/Objects/MapObjectLayout.h"

#include "Engine/Layout/LayoutReader.h"
#include "Engine/Render/Sprite.h"
#include "Engine/Scene/Director.h"
#include "Framework/UI/CLayoutManager.h"
#include "Game/Common/Util/QMUtils.h"
#include "Game/Objects/AreaBase.h"
#include "Game/Objects/AreaData.h"
#include "Game/Session/Application/GameApplication.h"

MapObjectLayout loadMapObjectLayout(const std::string& path, engine::Object* owner)
{
    MapObjectLayout layout;
    if (!QMUtils::fileExistsAtPath(path))
        return layout;
    const float usual = engine::LayoutReader::getResolutionScale();
    // The scale is one setting for the whole reader, so it is put back right after loading;
    // otherwise later layouts would be read in the map's density too.
    engine::LayoutReader::setResolutionScale(engine::Director::instance()->getContentScaleFactor());
    layout.root = getApp()->getLayoutManager()->loadCCBILayoutFromCache(path.c_str(), owner, &layout.animations);
    engine::LayoutReader::setResolutionScale(usual);
    return layout;
}

engine::Sprite* makePictureOf(engine::Node* layout, const AreaData& record)
{
    engine::Sprite* const picture = engine::Sprite::create();
    picture->setPosition(static_cast<float>(record.getOffsetX()), static_cast<float>(record.getOffsetY()));
    if (layout)
    {
        const engine::Size size = layout->getContentSize();
        if (const float scale = engine::Director::instance()->getContentScaleFactor(); scale > 1)
            layout->setScale(scale);
        // The size was taken before scaling, so a layout of 100 by 80 sits at (50, 40) at any
        // density.
        layout->setPosition(size.width / 2, size.height / 2);
        picture->setContentSize(size);
        picture->addChild(layout);
    }
    // Negating mirrors the picture with its child and keeps the size of the scale.
    if (record.getFlipped() > 0)
        picture->setScaleX(-picture->getScaleX());
    return picture;
}

bool isOnMiddleOfPicture(const AreaBase& object, const engine::Point& point)
{
    constexpr float cutOff = 0.2f;
    if (!object.m_baseSprite)
        return false;
    engine::Rect middle = object.m_baseSprite->getBoundingBox();
    // The origin moves before the height shrinks, as both use the full height: a sprite from 0 to
    // 100 leaves 20 to 80.
    middle.origin.y += cutOff * middle.size.height;
    middle.size.height *= 1 - 2 * cutOff;
    return middle.contains(object.convertToNodeSpaceAR(point));
}

bool isOnHouse(const AreaBase& object, const engine::Rect& picture, const engine::Point& point)
{
    const engine::Point local = object.convertToNodeSpace(point);
    const float foot = 0.4f * picture.size.height;
    // For a picture of 200 by 100 at the origin, the foot spans x 50 to 150 below y 40, and the
    // upper part the full width from 40 to 100.
    const engine::Rect parts[] = {
        {picture.origin.x + picture.size.width / 4, picture.origin.y, picture.size.width / 2, foot},
        {picture.origin.x, picture.origin.y + foot, picture.size.width, picture.size.height - foot}};
    return parts[0].contains(local) || parts[1].contains(local);
}
