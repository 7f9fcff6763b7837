#pragma once

#include "Game/UI/Panel/CBaseLayer.h"

namespace engine
{
class Object;
}

/// Note that a record rose, with a way into the book.
class CFishingRecordRemindLayer : public CBaseLayer
{
public:
    static CFishingRecordRemindLayer* create();

    ~CFishingRecordRemindLayer() override;

    void onEnter() override;
    bool respondToBackBtn() override;
    void menuCallback(engine::Object* sender);
};
