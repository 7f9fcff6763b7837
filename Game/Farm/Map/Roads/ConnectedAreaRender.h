#pragma once

#include "Engine/Base/Object.h"

#include <vector>

class AreaRender;

/// Draws all roads and ponds of the home farm, as surfaces under the other objects.
class ConnectedAreaRender : public engine::Object
{
public:
    static ConnectedAreaRender* sharedInstance();
    static ConnectedAreaRender* create();
    ConnectedAreaRender();
    ~ConnectedAreaRender() override;
    bool init();

    void draw();
    /// Something has moved, come or gone: 1 ponds, 2 roads, 0 both.
    void setNeedUpdate(int kind);
    /// The map ends them. The next drawing makes new ones.
    void releaseRenders();

private:
    std::vector<engine::Ref<AreaRender>> m_renders; ///< ponds, then roads
};
