/** Texts of screens, toasts, boxes and tips: one file for each subject, gathered here. */
import './events';
import './farm';
import './games';
import './kitchen';
import './places';
import './server';
import './shell';
import './shop';
import './start';
import './toasts';
import './town';
