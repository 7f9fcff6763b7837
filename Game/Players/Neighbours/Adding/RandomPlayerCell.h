#pragma once

#include "Engine/Base/Signal.h"
#include "Engine/Scene/Layer.h"

#include <string>

class PlayerData;

/// A list cell that offers a suggested player with an add button.
class RandomPlayerCell : public engine::Layer, public engine::has_slots
{
public:
    static RandomPlayerCell* node(PlayerData* player);
    explicit RandomPlayerCell(PlayerData* player);
    bool init() override;

    static engine::Size getRandomPlayerSize();
    std::string getPlayerUid() const;

protected:
    void onMenuPressed(engine::Object* sender);

private:
    std::string m_name;
    int m_level = 0;
    engine::Weak<PlayerData> m_player;
};
