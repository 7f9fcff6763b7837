/*
 * Finds the files of the fishing screen, unloads its sheets and gathers numbered sprite frames
 * from the shared frame cache. A sheet has to be loaded before fishingFrames() can find its
 * frames.
 */
#include "Game/Fishing/Scene/FishingFiles.h"

#include "Engine/Base/Array.h"
#include "Engine/Render/SpriteFrame.h"
#include "Engine/Render/SpriteFrameCache.h"
#include "Framework/Graphics/CTextureManager.h"
#include "Game/Session/Application/GameApplication.h"
#include "Game/Session/Downloads/CQMResourceManager.h"

const char* fishingFile(const char* name)
{
    return getApp()->getResourceManager()->resolveResourcePathForDevice("fishing", name);
}

void unloadFishingSheet(const std::string& file)
{
    // The sheet is named without its extension: "fishing_net.plist" becomes "fishing_net". A name
    // without a dot stays whole.
    getApp()->getTextureManager()->unloadTextureSheet(file.substr(0, file.rfind('.')).c_str());
}

engine::Array* fishingFrames(const char* name, int limit)
{
    engine::Array* const frames = engine::Array::create();
    for (int number = 0; number < limit; ++number)
    {
        engine::SpriteFrame* const frame =
            engine::SpriteFrameCache::instance()->frame(name + std::to_string(number) + ".png");
        // Numbers 0, 1 and 3 give two frames, as the first gap ends the search. The array can be
        // empty.
        if (!frame)
            break;
        frames->addObject(frame);
    }
    return frames;
}
