#pragma once

#include "Engine/Scene/Layer.h"

#include <string>

namespace engine
{
class Sprite;
}

/// Window that names a random item and its count.
class RandomItemWindow : public engine::Layer
{
public:
    RandomItemWindow(const std::string& name, engine::Sprite* picture);

    void onEnter() override;
    void onExit() override;
    bool ccTouchBegan(engine::Touch* touch, engine::Event* event) override;

    const std::string& getName() const { return m_name; }
    int getItemNum() const { return m_itemNum; }
    void setItemNum(int count);

protected:
    void menuCallback(engine::Object* sender);

private:
    void addPicture(engine::Sprite* picture);

    std::string m_name;
    int m_itemNum = 1;
    engine::Weak<engine::Node> m_layout; ///< null without its file
    bool m_isClosed = false;             ///< by its button
};
