--- Trees in the nursery stay among the farm's objects.

function action.treeNurseryMoveIn(p)
    farm.tree_warehouse.trees[p.oid] = 1
end

function action.treeNurseryMoveOut(p)
    farm.tree_warehouse.trees[p.oid] = nil
    local tree = object(p.oid)
    tree.x, tree.y = p.x, p.y
end
