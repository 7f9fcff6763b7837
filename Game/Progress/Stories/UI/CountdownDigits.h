#pragma once

#include "Engine/Scene/Node.h"
#include "Game/Progress/Stories/RemainTime.h"

#include <vector>

/// The eight digits of a countdown, from tens of days to seconds, in the places that a layout has for them.
class CountdownDigits
{
public:
    /// Their tags follow one another. Without all eight, nothing shows.
    void setPlaces(engine::Node* holder, int firstTag);
    void show(const RemainTime& time);

private:
    std::vector<engine::Ref<engine::Node>> m_places;
};
