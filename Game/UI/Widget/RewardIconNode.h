#pragma once

#include "Game/UI/Widget/IconNode.h"

/// The icon of a reward with its count, which it can show floating up and give to the player.
class RewardIconNode : public IconNode
{
public:
    static RewardIconNode* create(const engine::Size& size);

    void setIcon(const char* name, int count, int id);
    void setIcon(IconType type, int count, int id);
    void setIcon(const IconData* icon);
    int getCount() const { return m_count; }
    /// The floating label says that an item goes to the barn.
    void setToBarn(bool toBarn) { m_toBarn = toBarn; }

    void playRewardAnimation();
    void playRewardAnimation(const engine::Point& world);
    bool addReward();

private:
    int m_count = 0;
    bool m_toBarn = false;
};
