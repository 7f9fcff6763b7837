#pragma once

#include "Engine/Scene/Layer.h"
#include "Game/Players/Neighbours/Adding/AddNeighborMethod.h"

/// A strip in other panels with the ways to add neighbours. A tap opens the panel for it.
class AddNeighborDock : public engine::Layer
{
public:
    static AddNeighborDock* create(bool showTitle, bool colorTitle);
    explicit AddNeighborDock(bool showTitle = false, bool colorTitle = true);
    ~AddNeighborDock() override;

    /// Null when the layout lacks something.
    AddNeighborDock* makeInstance();

protected:
    void initMethodCell();
    engine::Node* createMethodCell(const AddNeighborInfo& info);
    void onMenuPressed(engine::Object*);

private:
    bool m_showsTitle;
    bool m_colorsTitle;
    engine::Weak<engine::Node> m_methodHolder;
};
