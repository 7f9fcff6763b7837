/*
 * Holds the list of mystery boxes that lookups search; getMBoxDataList hands out that same array,
 * so changes to it show here.
 */
#pragma once

#include "Engine/Base/Object.h"

namespace engine
{
class Array;
}

class MysteryBoxData;

/// All mystery boxes.
class MysteryBoxContext
{
public:
    MysteryBoxContext();
    ~MysteryBoxContext();

    void reset();
    engine::Array* getMBoxDataList() const { return m_boxes.get(); }
    void addMBoxData(MysteryBoxData* box);
    /// Null for an unknown one.
    MysteryBoxData* getMBoxData(int id);

private:
    engine::Ref<engine::Array> m_boxes;
};
