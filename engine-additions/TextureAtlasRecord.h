#pragma once

#include "engine-additions/MSSerialize.h"

#include <cstdint>
#include <map>
#include <string>

/// The rectangle of one region in an atlas, in pixels from the top left.
class RegionRecord : public MSSerialize
{
public:
    int32_t x = 0;
    int32_t y = 0;
    int32_t width = 0;
    int32_t height = 0;

    MSBufWrapper& Save(MSBufWrapper& buffer) const override;
    bool Load(MSBufWrapper& buffer) override;
};

/// A binary atlas file ("texture.zkb"): its picture, beside the file, and named regions.
class TextureAtlasRecord : public MSSerialize
{
public:
    std::string name;
    std::string imagePath;
    std::map<std::string, RegionRecord> regions;

    MSBufWrapper& Save(MSBufWrapper& buffer) const override;
    bool Load(MSBufWrapper& buffer) override;
};
