/*
 * A tip layer built from one text, with an adjustable head anchor; create gives null and init
 * false, whatever the text.
 */
#include "Game/Guide/CGranpaGuideTipLayer.h"

#include "Engine/Platform/NotBuiltYet.h"

CGranpaGuideTipLayer* CGranpaGuideTipLayer::create(const char*)
{
    NOT_BUILT_YET;
    return nullptr;
}

CGranpaGuideTipLayer::~CGranpaGuideTipLayer() = default;

bool CGranpaGuideTipLayer::init(const char*)
{
    NOT_BUILT_YET;
    return false;
}

void CGranpaGuideTipLayer::adjustHeadAnchor(float, float)
{
    NOT_BUILT_YET;
}
