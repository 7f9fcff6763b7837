/*
 * Hands out one shared layer, made on first use, and clears it by tag: a child with noticeBoardTag
 * stays through reset().
 */
#include "Game/UI/Fx/ConstLayer.h"

#include "Engine/Base/Array.h"
#include "Library/Util/Lasting.h"

ConstLayer* ConstLayer::sharedInstance()
{
    static Zentik::Lasting<ConstLayer> one;
    return one.get();
}

ConstLayer::ConstLayer()
{
    setCanAddToBatch(false);
}

void ConstLayer::reset()
{
    for (engine::Object* const object : *getChildren())
        if (auto* const child = static_cast<engine::Node*>(object); child->getTag() != noticeBoardTag)
            removeChild(child);
}
