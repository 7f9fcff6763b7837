#pragma once

#include "Engine/Base/Object.h"

#include <memory>
#include <vector>

class GlobalRenderItem;
class Seed;

/// The batches of quads that the plots are drawn from.
class GlobalRenderItemVector
{
public:
    GlobalRenderItemVector();
    ~GlobalRenderItemVector();

    /// The last one. There always is one.
    GlobalRenderItem* getCurrentItem();
    GlobalRenderItem* addNewItem();
    void clearItems();
    const std::vector<std::unique_ptr<GlobalRenderItem>>& getItems() const { return m_items; }

private:
    std::vector<std::unique_ptr<GlobalRenderItem>> m_items;
};

/// Draws all visible plots, batched by texture.
class PlotsRender : public engine::Object
{
public:
    static PlotsRender* sharedInstance();
    static PlotsRender* create();
    bool init();

    void setNeedPlotsUpdate() { m_needPlotsUpdate = true; }
    void refreshGetSeeds();
    void draw();

private:
    bool m_needPlotsUpdate = true;
    std::vector<Seed*> m_plots; ///< of the frame that is being drawn
    GlobalRenderItemVector m_renderItems;
};
