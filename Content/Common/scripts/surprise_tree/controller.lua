-- No tree bears surprises.

surprise_tree_dispatch = function() return 1, false end
