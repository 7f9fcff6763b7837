#include "Game/Fishing/Panels/CFishingRecordRemindLayer.h"

#include "Engine/Platform/NotBuiltYet.h"

CFishingRecordRemindLayer* CFishingRecordRemindLayer::create()
{
    NOT_BUILT_YET;
    return nullptr;
}

CFishingRecordRemindLayer::~CFishingRecordRemindLayer() = default;

void CFishingRecordRemindLayer::onEnter()
{
    NOT_BUILT_YET;
}

bool CFishingRecordRemindLayer::respondToBackBtn()
{
    NOT_BUILT_YET;
    return false;
}

void CFishingRecordRemindLayer::menuCallback(engine::Object*)
{
    NOT_BUILT_YET;
}
