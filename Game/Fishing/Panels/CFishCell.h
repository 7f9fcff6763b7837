#pragma once

#include "Engine/Scene/Node.h"

/// A fish picture with the number of them in the barn.
class CFishCell : public engine::Node
{
public:
    static CFishCell* create(int fishId, const engine::Size& size);

    bool init(int fishId, const engine::Size& size);
    using engine::Node::init;

    int getFishId() const { return m_fishId; }

    // The picture shrinks under a finger, and grows back once both are done

    void click();
    void clickOver();
    void shrindOver();
    void released();

private:
    int m_fishId = 0;
    engine::Weak<engine::Node> m_picture;
    bool m_isShrunk = false;
    bool m_isReleased = false;
};
