/*
 * Writes and reads an atlas description: two strings, then the named regions, with Load()
 * following the order of Save().
 */
#include "engine-additions/TextureAtlasRecord.h"

#include "engine-additions/RecordFields.h"

MSBufWrapper& RegionRecord::Save(MSBufWrapper& buffer) const
{
    return buffer << x << y << width << height;
}

bool RegionRecord::Load(MSBufWrapper& buffer)
{
    return loadField(buffer, x, "x") && loadField(buffer, y, "y") && loadField(buffer, width, "width") &&
           loadField(buffer, height, "height");
}

MSBufWrapper& TextureAtlasRecord::Save(MSBufWrapper& buffer) const
{
    return buffer << name << imagePath << HandleContainer(regions);
}

bool TextureAtlasRecord::Load(MSBufWrapper& buffer)
{
    // The regions are a map, so they go through HandleContainer() as a whole, in loading as in
    // saving.
    return loadField(buffer, name, "name") && loadField(buffer, imagePath, "imagePath") &&
           loadField(buffer, HandleContainer(regions), "rects");
}
