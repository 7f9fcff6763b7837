#pragma once

#include "Game/UI/Panel/CBaseLayer.h"

namespace engine
{
class Menu;
struct Point;
}

/// Note that a record rose, with a way into the book.
class CFishingRecordRemindLayer : public CBaseLayer
{
public:
    static CFishingRecordRemindLayer* create();

    ~CFishingRecordRemindLayer() override;
    bool init() override;

    void onEnter() override;
    bool respondToBackBtn() override;
    void menuCallback(engine::Object* sender);

private:
    void addButton(engine::Menu* menu, int tag, const char* frame, const char* caption, const engine::Point& place);
    void leaveToTheSea();
};
