#pragma once

#include "Engine/Base/Signal.h"
#include "Engine/Input/TouchDelegate.h"
#include "Engine/Scene/Node.h"

#include <string>
#include <vector>

namespace engine
{
class Array;
class Sprite;
}
class MakerUI;

/// One input of a classic producer. It holds up to three materials, and may offer a choice of them. Materials are
/// numbered from 1, in the order of the catalogue.
class MachineInput : public engine::Node, public engine::TouchDelegate, public engine::has_slots
{
public:
    /// Inputs are numbered from 1.
    explicit MachineInput(int boxId);
    ~MachineInput() override;

    virtual int getMaxMaterialNum() const { return m_maxMaterialNum; }
    virtual void setMaxMaterialNum(int count) { m_maxMaterialNum = count; }
    /// Without those that are still being loaded.
    virtual int getCurrentMaterialNum() const { return m_currentMaterialNum; }
    virtual void setCurrentMaterialNum(int count) { m_currentMaterialNum = count; }
    virtual int getCurrentMaterialId() const { return m_currentMaterialId; }
    virtual void setCurrentMaterialId(int id) { m_currentMaterialId = id; }

    int getInputBoxId() const { return m_boxId; }
    /// With those that are still being loaded.
    int getInputCount() const { return m_currentMaterialNum + m_pendingNum; }
    /// The numbers of the materials in the input, oldest first.
    const std::vector<std::string>& getInputMaterialArray() const { return m_materials; }
    /// The numbers of those that it accepts.
    const std::vector<std::string>& getInputMaterialTypeArray() const { return m_materialTypes; }
    /// -1 when it is empty.
    int getIdForCurrentInputAnimation() const;
    /// From 0.
    int getCurrentInputMaterialIndex() const { return m_materialIndex; }
    /// Its item id, empty for none.
    std::string getSelectedMaterial() const;
    /// The point is the icon's.
    void setCurrentInputMaterialIndex(int index, const engine::Point& iconPoint = {});
    /// Null without a parent.
    MakerUI* getMakerUI() const;
    engine::Sprite* getHintSprite() const;
    /// The icon of the selected product; null where there is no choice.
    engine::Sprite* getMaterialImage() const;

    // Putting it together. The factory does this.

    void addInputMaterials(const std::vector<std::string>& numbers, int selectedIndex);
    void addInputImages(const engine::Point& box, const engine::Point& fill1, const engine::Point& fill2,
                        const engine::Point& fill3, int boxZOrder, int hintZOrder);
    void addInputSelecterGear(const engine::Point& gear, const engine::Point& hint);
    void loadInputsFromAreaData();

    /// Full, it shows three of the selected material.
    void updateInPutImages(bool full);
    /// A product is finished.
    void materialUsed();
    /// Those of one material that are loaded. Materials count from 0 here.
    int getLoadedNum(int materialIndex) const;
    /// Takes one of them out again.
    void takeMaterial(int materialIndex);
    /// Loads one material from the barn, behind a progress bar.
    void consumeProduct();
    /// Why nothing can be loaded.
    void showFalseInputMessage(int materialId);
    void showInputFullMessage(int materialId);
    /// In the world.
    engine::Point getProgressBarPosition();

    void internetImageReady(const char* path, const char* id, const char* type);

    void onEnter() override;
    void onExit() override;
    bool ccTouchBegan(engine::Touch* touch, engine::Event* event) override;
    void ccTouchMoved(engine::Touch* touch, engine::Event* event) override;
    void ccTouchEnded(engine::Touch* touch, engine::Event* event) override;
    void ccTouchCancelled(engine::Touch* touch, engine::Event* event) override;

private:
    // The progress bar begins, and has run out.

    void preInput(engine::Object* parameters);
    void postInput(engine::Object* parameters);
    void updateProgressBarPosition(float = 0);
    void removeMaterial(size_t place);
    void setIconImage(const char* path);
    void startDownloadCall(int productId);

    engine::Array* getOfferedMaterials() const;
    engine::Array* getSavedMaterials() const;
    std::string getFrameName(const std::string& ending) const;
    engine::Sprite* addPicture(const std::string& ending, const engine::Point& place, int zOrder, bool visible);
    void showHints(bool box, bool gear);
    void onBoxTapped(MakerUI* producer);
    void openSelector();
    /// So many parts of the gear's width measure the icon, and the empty one while it loads.
    static constexpr float iconPart = 50;
    static constexpr float waitingPart = 135;
    float getGearWidth() const;
    void fitIcon(float part);

    int m_maxMaterialNum = 3;
    int m_currentMaterialNum = 0;
    int m_currentMaterialId = 1;
    int m_boxId = 0;
    int m_pendingNum = 0; ///< being loaded
    int m_materialIndex = 0;
    std::vector<std::string> m_materials;
    std::vector<std::string> m_materialTypes;
    bool m_hasMoved = false; ///< the present touch
    // On the machine's picture
    engine::Weak<engine::Sprite> m_box;
    engine::Weak<engine::Sprite> m_hint;
    engine::Weak<engine::Sprite> m_gear;
    engine::Weak<engine::Sprite> m_gearHint;
    engine::Weak<engine::Sprite> m_icon;
    std::vector<engine::Weak<engine::Sprite>> m_fills; ///< for one, two and three materials
};
