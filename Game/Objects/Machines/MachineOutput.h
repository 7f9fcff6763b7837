#pragma once

#include "Engine/Base/Signal.h"
#include "Engine/Input/TouchDelegate.h"
#include "Engine/Scene/Node.h"

#include <array>
#include <string>
#include <vector>

namespace engine
{
class Dictionary;
class Sprite;
}
class MachineOutputEffect;
class MakerUI;

/// The tray of a classic producer: up to three products, which the player collects one by one, the newest first.
/// Products are numbered from 1, in the order of the catalogue.
class MachineOutput : public engine::Node, public engine::TouchDelegate, public engine::has_slots
{
public:
    MachineOutput();
    ~MachineOutput() override;

    virtual int getMaxProductNum() const { return m_maxProductNum; }
    virtual void setMaxProductNum(int count) { m_maxProductNum = count; }
    virtual int getCurrentProductNum() const { return m_currentProductNum; }
    virtual void setCurrentProductNum(int count) { m_currentProductNum = count; }
    /// Without those that are being collected.
    int getProductCount() const { return m_currentProductNum - m_collectingNum; }
    /// Their numbers, oldest first.
    const std::vector<std::string>& getProducts() const { return m_products; }
    /// Null without a parent.
    MakerUI* getMakerUI() const;

    // Putting it together. The factory does this.

    void addOutPutImagesName(const std::vector<std::string>& suffixes);
    void addOutputImages(const std::vector<std::string>& suffixes, const engine::Point& place1,
                         const engine::Point& place2, const engine::Point& place3, int zOrder1, int zOrder2,
                         int zOrder3);
    /// Where the tray lights up under a finger, with three, two and one products.
    void setHintPoints(const engine::Point& three, const engine::Point& two, const engine::Point& one);
    void loadOutputsFromAreaData();

    /// An empty number adds nothing.
    void addProduct(const std::string& number);
    void updateOutPutImages();
    /// Collects one product.
    void addToTaskQueue();
    void queue(engine::Dictionary* parameters, bool skipBar);
    /// Whether the newest product has a picture that can fly to the barn.
    bool check();
    /// In the world.
    engine::Point getProgressBarPosition();
    /// The sprite of one of the three places, null when it is missing.
    engine::Node* getProductSprite(int place) const;

    void onEnter() override;
    void onExit() override;
    bool ccTouchBegan(engine::Touch* touch, engine::Event* event) override;
    void ccTouchMoved(engine::Touch* touch, engine::Event* event) override;
    void ccTouchEnded(engine::Touch* touch, engine::Event* event) override;
    void ccTouchCancelled(engine::Touch* touch, engine::Event* event) override;

private:
    void setHoverState(bool hovered);
    // The progress bar begins, and has run out.
    void preOutput(engine::Object* parameters);
    void prePostOutput(engine::Object* parameters);
    void postOutput();
    void updateProgressBarPosition(float = 0);

    std::string getFrameName(const std::string& number, size_t place) const;
    /// The item that the tray holds at a place.
    std::string getProductId(size_t index) const;
    bool hasPicture(const std::string& productId) const;
    void finishCollecting(size_t index);
    bool isOnProduct(engine::Touch* touch) const;

    int m_maxProductNum = 3;
    int m_currentProductNum = 0;
    int m_collectingNum = 0;
    std::vector<std::string> m_products;
    bool m_hasMoved = false;                   ///< the present touch
    std::vector<std::string> m_suffixes;       ///< of the pictures' names, for each place
    std::array<engine::Point, 3> m_hintPoints; ///< with one, two and three products
    engine::Weak<engine::Sprite> m_hint;
    // On the machine's picture
    std::vector<engine::Weak<engine::Sprite>> m_sprites;
    std::vector<engine::Weak<MachineOutputEffect>> m_effects;
};
