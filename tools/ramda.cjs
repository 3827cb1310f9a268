/** The two functions that the library of HTML texts takes from the whole toolbox, which weighs more than itself. */
exports.omit = require('ramda/src/omit');
exports.pick = require('ramda/src/pick');
