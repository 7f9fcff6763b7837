#include "Game/Fishing/Scene/FishingFiles.h"

#include "Engine/Base/Array.h"
#include "Engine/Render/SpriteFrame.h"
#include "Engine/Render/SpriteFrameCache.h"
#include "Game/Application/GameApplication.h"
#include "Game/ResourceDownload/CQMResourceManager.h"

#include <string>

const char* fishingFile(const char* name)
{
    return getApp()->getResourceManager()->resolveResourcePathForDevice("fishing", name);
}

engine::Array* fishingFrames(const char* name, int limit)
{
    engine::Array* const frames = engine::Array::create();
    for (int number = 0; number < limit; ++number)
    {
        engine::SpriteFrame* const frame =
            engine::SpriteFrameCache::instance()->frame(name + std::to_string(number) + ".png");
        if (!frame)
            break;
        frames->addObject(frame);
    }
    return frames;
}
