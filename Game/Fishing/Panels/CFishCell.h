#pragma once

#include "Engine/Base/Signal.h"
#include "Engine/Scene/Node.h"

namespace engine
{
struct Size;
}

/// A fish picture with the number of them in the barn.
class CFishCell : public engine::Node, public engine::has_slots
{
public:
    CFishCell(int fishId, const engine::Size& size);
    ~CFishCell() override;

    int getFishId() const { return m_fishId; }

    // The picture shrinks under a finger, and grows back once both are done

    void click();
    void clickOver();
    void shrindOver();
    void released();

private:
    int m_fishId;
};
