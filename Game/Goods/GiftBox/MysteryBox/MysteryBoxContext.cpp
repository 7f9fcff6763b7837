/*
 * Keeps the boxes in the order they were added and finds one by walking through them.
 */
#include "Game/Goods/GiftBox/MysteryBox/MysteryBoxContext.h"

#include "Engine/Base/Array.h"
#include "Game/Goods/GiftBox/MysteryBox/MysteryBoxData.h"

MysteryBoxContext::MysteryBoxContext() : m_boxes(engine::Array::create()) {}

MysteryBoxContext::~MysteryBoxContext() = default;

void MysteryBoxContext::reset()
{
    m_boxes->removeAll();
}

void MysteryBoxContext::addMBoxData(MysteryBoxData* box)
{
    if (box)
        m_boxes->addObject(box);
}

MysteryBoxData* MysteryBoxContext::getMBoxData(int id)
{
    // Ids aren't checked for duplicates, so the box added first wins. The cast relies on the array
    // holding nothing but MysteryBoxData.
    for (engine::Object* const each : *m_boxes)
        if (auto* const box = static_cast<MysteryBoxData*>(each); box->getId() == id)
            return box;
    return nullptr;
}
