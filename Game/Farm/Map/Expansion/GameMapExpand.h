#pragma once

#include "Engine/Scene/Layer.h"

struct MapPosition;

/// What the map asks of any land that can be unlocked.
class GameMapExpand : public engine::Layer
{
public:
    virtual void expand() {}
    virtual void blinkTile(bool /*on*/) {}
    virtual void initExpand(int width, int height) = 0;
    virtual void expandAnimation() {}
    virtual bool canExpand() { return true; }
    virtual void showExpandTaskPanel() {}
    /// A tap on the land.
    virtual void clicked() {}
    virtual bool isRectInMap(const MapPosition& /*position*/) { return false; }
    virtual void setTilesCount(int /*rows*/, int /*columns*/) {}
    virtual void drawAndRunAnimation(bool) {}
    virtual bool isUnlocked(int /*row*/, int /*column*/) { return true; }
    virtual bool isAreaBaseUnlocked(int /*itemId*/) { return true; }
    virtual bool isMapPositionUnlocked(int /*x*/, int /*y*/) { return true; }
    virtual bool isMapPosintonUnlocking(int /*x*/, int /*y*/) { return false; }
    /// -1 for none.
    virtual int getMapPositionTileIdx(int /*x*/, int /*y*/) { return -1; }
    virtual void closeExpandDialogCallBack(bool) {}
};
